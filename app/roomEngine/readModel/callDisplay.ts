/** The state of the phone's call display. */
import { atom, useAtomValue, useSetAtom } from "jotai";
import { stateStringsOf } from "../dependencies/stateStrings";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import { isIncomingCallAtom } from "./room";

const COUNTDOWN = "FRIEND_ROOM.IN_ROOM.UPDATE_ALONE_IN_ROOM.WAITING_FOR_USER_OR_TIMEOUT";

export const callKeepInfoAtom = atom(
  (get) => get(userRoomActorAtom).context.callKeepActor?.getSnapshot().context.callKeepInfo ?? null,
);

/** The `callKeepUuid` of the room that is ringing. */
export const ringingRoomAtom = atom((get) =>
  get(isIncomingCallAtom) ? get(callKeepInfoAtom)?.callKeepUuid : undefined,
);

/** Any value that is written means that the user wants to stay. */
export const stayInRoomAloneAtom = atom(
  (get) => get(userRoomActorAtom).context.callKeepActor?.getSnapshot().context.stayInRoomAlone ?? false,
  (_get, set, _stay?: unknown) => set(userRoomActorAtom, { type: "onDoStayAloneInRoom" }),
);

/** When the question began whether the last user wants to stay. The room ends a minute later. */
export const endRoomTimerStartedAtAtom = atom((get) => {
  const display = get(userRoomActorAtom).context.callKeepActor?.getSnapshot();
  if (!display || !stateStringsOf(display.value).includes(COUNTDOWN)) return null;
  return display.context.startEndRoomTimerAt ?? null;
});

export const useEndRoomTimerStartedAt = () => useAtomValue(endRoomTimerStartedAtAtom);
export const useSetStayInRoomAloneTrue = () => useSetAtom(stayInRoomAloneAtom);
