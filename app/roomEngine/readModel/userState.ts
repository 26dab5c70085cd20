/** Whether the user is in a room, entering one or looking for one. */
import { atom, useAtomValue } from "jotai";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import { isInRoomAtom } from "../isInRoomAtom";

export const isJoiningRoomAtom = atom((get) => get(userRoomActorAtom).matches("ENTERING_ROOM"));
export const isCompletedJoiningRoomAtom = atom((get) => get(userRoomActorAtom).matches("IN_ROOM"));
export const isMatchingAtom = atom((get) => get(userRoomActorAtom).matches("MATCHING"));
export const isMatchingRequestedAtom = atom((get) =>
  get(userRoomActorAtom).matches({ MATCHING: "REQUESTED" }),
);
export const isMatchingOrInRoomAtom = atom((get) => get(isInRoomAtom) || get(isMatchingAtom));

export const expectedUserStates = ["IN_ROOM", "LOBBY", "MATCHING", "ENTERING_ROOM"] as const;
export type UserRoomState = (typeof expectedUserStates)[number];

export const userRoomStateAtom = atom((get): UserRoomState => {
  const userRoom = get(userRoomActorAtom);
  const state = expectedUserStates.find((expected) => userRoom.matches(expected));
  if (state) return state;
  const record = {
    category: "UNKNOWN_EVENT",
    msg: "UNKNOWN_USER_ROOM_STATE",
    event: "useUserState",
  } as const;
  get(loggingAtom)?.log(record);
  return "LOBBY";
});

export const useIsMatchingRequested = () => useAtomValue(isMatchingRequestedAtom);
export const useIsMatchingOrInRoom = () => useAtomValue(isMatchingOrInRoomAtom);
export const useIsJoiningRoom = () => useAtomValue(isJoiningRoomAtom);
export const useIsCompletedJoiningRoom = () => useAtomValue(isCompletedJoiningRoomAtom);
export const useUserState = () => useAtomValue(userRoomStateAtom);
