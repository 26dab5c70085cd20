/** What the call-style display knows of the room. */
import { atom, useAtomValue, useSetAtom } from "jotai";
import { stateStringsOf } from "../dependencies/stateStrings";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import { isIncomingCallAtom } from "./room";

const COUNTDOWN = "FRIEND_ROOM.IN_ROOM.UPDATE_ALONE_IN_ROOM.WAITING_FOR_USER_OR_TIMEOUT";

export const callKeepInfoAtom = atom(
  (get) => get(userRoomActorAtom).context.callKeepActor?.getSnapshot().context.callKeepInfo ?? null,
);

/** The room that rings, by its `callKeepUuid`. */
export const ringingRoomAtom = atom((get) =>
  get(isIncomingCallAtom) ? get(callKeepInfoAtom)?.callKeepUuid : undefined,
);

/** Any write means that the user stays. */
export const stayInRoomAloneAtom = atom(
  (get) => get(userRoomActorAtom).context.callKeepActor?.getSnapshot().context.stayInRoomAlone ?? false,
  (_get, set, _stay?: unknown) => set(userRoomActorAtom, { type: "onDoStayAloneInRoom" }),
);

/** When the room began to wait for its last guest to stay or go. */
export const endRoomTimerStartedAtAtom = atom((get) => {
  const display = get(userRoomActorAtom).context.callKeepActor?.getSnapshot();
  if (!display || !stateStringsOf(display.value).includes(COUNTDOWN)) return null;
  return display.context.startEndRoomTimerAt ?? null;
});

export const useEndRoomTimerStartedAt = () => useAtomValue(endRoomTimerStartedAtAtom);
export const useSetStayInRoomAloneTrue = () => useSetAtom(stayInRoomAloneAtom);
