import { call, cancelled, put, select } from "redux-saga/effects";
import { watchAtom } from "@/atoms/atomStore";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { handleSequentially } from "@/ducks/effects/handleSequentially";
import { putAwait } from "@/ducks/effects/putAwait";
import { change, request } from "@/requests/request";
import type { RoommateToMeet, RoomRequests } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { userRoomStateAtom } from "@/roomEngine/readModel/userState";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { staticTr, t } from "@/translation/tr";
import { OrderedMap } from "@/utils/OrderedMap";
import { waitUntil } from "@/utils/waitUntil";
import { refuseWhileInRoom } from "./refuseWhileInRoom";

const actionRootName = "room/connectRoomSocket";
type Request = RoomRequests[typeof actionRootName];

const SLOW = 8000;

/** A friend may hang up and call again at once, when this phone has not closed the first call yet. */
const waitForEndOfRoom = () => {
  // A phone that was suspended must reconnect before it learns that the first call is over.
  const timeoutMs = getPeerConnectionManager().isIncomingCall() ? 4000 : 2000;
  return waitUntil(watchAtom(userRoomStateAtom), (userState) => userState !== "IN_ROOM", { timeoutMs }).catch(
    () => undefined,
  );
};

function* startAnnouncedRoom(announced: Request): Saga {
  const { roomId, roomType, roomSocketUrl, roommates, mode, ...room } = announced;
  const { alreadyProcessedRooms }: State = yield select();
  if (alreadyProcessedRooms.has(roomId))
    throw { msg: `Duplicate request via ${mode} ignored`, isDuplicate: true };
  yield call(waitForEndOfRoom);
  refuseWhileInRoom();
  // A call does not interrupt a search for a teammate.
  if (roomType !== "MATCHING" && getPeerConnectionManager().isMatchingInProgress())
    throw { msg: "The user is looking for a teammate" };

  // A phone that was replaced by another one still holds the user's token.
  const { loginStatus }: State["appUser"] = yield select(({ appUser }: State) => appUser);
  if (loginStatus === "INACTIVE_DEVICE") throw { msg: "The user has gone to another phone" };
  // A push may start the app before it has checked who is signed in.
  yield put(change("appUser/checkUserToken"));
  const { appUser }: State = yield select();
  // Pushes for a user who has just signed out may still arrive.
  if (appUser.loginStatus === "LOGGED_OUT") throw { msg: "Nobody is signed in" };
  const others = roommates
    .filter(({ userId }) => userId !== appUser.id)
    .map(({ userId: roommateId, displayName, avatar }): [number, RoommateToMeet] => [
      roommateId,
      {
        info: { roommateId, displayName, avatar, isFeedbackPending: null },
        playerId: null,
        isOutgoingCall: false,
      },
    ]);
  const isMatch = roomType === "MATCHING";
  // Nobody is in the room any more. Only a user's own new room may be entered alone.
  const isOwn = [null, appUser.id].includes(room.addedByUserId);
  if (!others.length && !isMatch && !isOwn) throw { msg: "The call is over" };
  yield putAwait(
    request("room/receiveActiveRoomDetails", {
      room: { ...room, id: roomId, type: roomType, socketUrl: roomSocketUrl, startMuted: false },
      roommates: OrderedMap(others),
      isAccepted: isMatch,
    }),
  );

  if (isMatch)
    yield put(
      request("notification/displayLocalNotification", {
        id: "TEAMMATE_FOUND",
        channelId: "quickMatchFound",
        title: staticTr(t("Teammate Found 🎉")),
        body: staticTr(t("In room")),
      }),
    );
  else yield put(change("CLOSE_ACTIVE_ACTION_SHEET"));
}

/** Reports to the server what this phone did with a room that it was told about. */
export const reportAnnouncedRoom = (
  { roomId, mode }: Pick<Request, "roomId" | "mode">,
  msg: string,
  startedAt: Date,
  err: unknown,
) => {
  const info = { clientEventStartedAt: startedAt, clientEventCompletedAt: new Date(), err, mode };
  return request("CREATE_ROOM_USER_EVENT", { name: "PUSH_CONNECT_ROOM_SOCKET", msg, roomId, info });
};

/** For a call from a friend, or a match. The server is told the outcome in any case. */
export const connectRoomSocket = basicSagaAction({
  actionRootName,
  *sagaFunction(announced): Saga<CompletedAction> {
    const startedAt = new Date();
    let msg = "PUSH_PROCESSED_CALL_KEEP_DISPLAYED";
    let err: unknown;
    try {
      yield* startAnnouncedRoom(announced);
    } catch (failure) {
      err = failure;
      const isDuplicate = (failure as { isDuplicate?: boolean } | undefined)?.isDuplicate;
      msg = isDuplicate ? "PUSH_DUPLICATE_PROCESSING_SKIPPED" : "PUSH_PROCESSING_FAILED";
    } finally {
      if (yield cancelled()) msg = "UNKNOWN";
      else if (!err && Date.now() - startedAt.getTime() > SLOW) msg = "PUSH_PROCESSING_SLOW";
      yield put(reportAnnouncedRoom(announced, msg, startedAt, err));
    }
    return { type: actionRootName, status: "COMPLETED" };
  },
  options: { customSagaWatcher: handleSequentially() },
});
