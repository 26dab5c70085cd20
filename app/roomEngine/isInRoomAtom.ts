import { atom, useAtomValue } from "jotai";
import { userRoomActorAtom } from "./dependencies/userRoomActorAtom";

/** True while the user is entering a room or in one. */
export const isInRoomAtom = atom((get) => {
  const userRoom = get(userRoomActorAtom);
  return userRoom.matches("ENTERING_ROOM") || userRoom.matches("IN_ROOM");
});

export const useIsInRoom = () => useAtomValue(isInRoomAtom);
