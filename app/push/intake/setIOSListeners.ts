import { store, watchAtom } from "@/atoms/atomStore";
import {
  onUserAcceptedRoom,
  onUserEndedRoom,
} from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";
import { getAppState, onAppStateChange } from "@/platform/appState";
import { platform } from "@/platform/platform";
import { onVoipEvent, phoneCall } from "@/platform/voipPushes";
import type { PushData } from "@/requests/pushRequests";
import { change, dispatch, request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { callKeepInfoAtom, ringingRoomAtom } from "@/roomEngine/readModel/callDisplay";
import { isIncomingCallAtom } from "@/roomEngine/readModel/room";
import { noTr, staticTr, t } from "@/translation/tr";
import { waitUntil } from "@/utils/waitUntil";
import { getPushActions } from "./pushActions";
import { waitForPushEnd } from "./pushEnds";

/** The room rings within this time, even if the push came late or an earlier call has to end first. */
const TIME_TO_RING = 8000;

const findAnnouncedRoom = (push: PushData) => {
  for (const { pushActionName, payload } of getPushActions(push))
    if (pushActionName === "PUSH_CONNECT_ROOM_SOCKET") return payload;
  return undefined;
};
type AnnouncedRoom = NonNullable<ReturnType<typeof findAnnouncedRoom>>;

const isRoomOf = (uuid: string) => store.get(callKeepInfoAtom)?.callKeepUuid === uuid;

const isTeammateFoundUnseen = (announced: AnnouncedRoom) =>
  announced.roomType === "MATCHING" &&
  announced.roomId === getPeerConnectionManager().getRoomInfo().roomId &&
  getAppState() === "background";

/** A teammate was found while the app is in the background: the phone rings until the user answers or opens it. */
const callToRoom = async (call: string) => {
  const { callKeepUuid } = await getPeerConnectionManager().waitForCallKeepInfo();
  phoneCall.standFor(callKeepUuid, call);
  const stopListening = onAppStateChange((state) => {
    if (state !== "active") return;
    stopListening();
    if (isRoomOf(callKeepUuid) && !phoneCall.isAnswered()) void phoneCall.endFor(callKeepUuid);
  });
  await phoneCall.nameCaller(staticTr(t("Teammate Found 🎉")));
  return callKeepUuid;
};

/** The `callKeepUuid` of the room that the phone's call stands for. Fails if the caller has given up. */
const findRoom = async (push: PushData, call: string, announced: AnnouncedRoom): Promise<string> => {
  const engine = getPeerConnectionManager();
  const dealtWith = new AbortController();
  void waitForPushEnd(push.pushId ?? "").then(() => dealtWith.abort());
  const { signal } = dealtWith;
  // After a long sleep the scripts may still show an earlier room as ringing.
  const isAnnounced = (uuid?: string) => uuid === announced.callKeepUuid;
  try {
    await waitUntil(watchAtom(ringingRoomAtom), isAnnounced, { timeoutMs: TIME_TO_RING, signal });
  } catch (err) {
    if (isTeammateFoundUnseen(announced)) return callToRoom(call);
    const isOver = signal.aborted && !engine.isInRoom();
    if (isOver || !phoneCall.isAnswered()) throw err;
    // A user who answers a second call stays in their room. The phone's call stands for that room from now on, because
    // to end it would silence the room.
    if (!engine.isIncomingCall()) await phoneCall.nameCaller(noTr.PLIO);
  }
  const { callKeepUuid } = await engine.waitForCallKeepInfo();
  // The user answered a call that was already over. Another room that rings by now has not been answered by that.
  if (store.get(isIncomingCallAtom) && !isAnnounced(callKeepUuid)) throw new Error("Another room rings");
  phoneCall.standFor(callKeepUuid, call);
  return callKeepUuid;
};

/** Returns the `callKeepUuid` of the room, or undefined if there is none for this push. */
const followPush = async (push: PushData, call: string) => {
  const announced = findAnnouncedRoom(push);
  const { callKeepUuid = "" } = announced ?? {};
  phoneCall.standFor(callKeepUuid, call);
  const room = announced && (await findRoom(push, call, announced).catch(() => undefined));
  if (room !== callKeepUuid) void phoneCall.endFor(callKeepUuid);
  return room;
};

const acceptRoom = (uuid?: string) => uuid && onUserAcceptedRoom(uuid);

const endRoom = (uuid?: string) => {
  // The call may belong to an earlier room.
  if (uuid && isRoomOf(uuid)) onUserEndedRoom(uuid);
};

/** iOS has its own push service for calls. The user may answer on its call screen before the app has started. */
export const setIOSListeners = (): void => {
  if (platform.OS !== "ios") return;
  /** The `callKeepUuid` for each call of the phone. */
  const rooms = new Map<string, Promise<string | undefined>>();

  onVoipEvent((event) => {
    switch (event.name) {
      case "registered":
        dispatch(change("push/savePushVoipToken", { pushVoipToken: event.data }));
        dispatch(request("push/getAndUpdatePushToken", { source: "register" }));
        break;
      case "received":
        // During a call the phone shows no second one.
        if (!phoneCall.isAnswered()) {
          const roomBefore = rooms.get(event.call);
          rooms.set(
            event.call,
            followPush(event.data, event.call).then((room) => room ?? roomBefore),
          );
        }
        dispatch(
          request("HANDLE_PUSH_NOTIFICATION", {
            notification: event.data,
            appState: "UNKNOWN",
            channel: "APNS",
          }),
        );
        break;
      case "answered":
        void rooms.get(event.call)?.then(acceptRoom);
        break;
      case "ended":
        void rooms.get(event.call)?.then(endRoom);
        break;
      case "muted":
        getPeerConnectionManager().setMutedSelf(event.data);
        break;
    }
  });
};
