import { atom, useAtomValue } from "jotai";
import { hasPhoneAtom } from "./dependencies/dependencyAtoms";
import { userRoomActorAtom } from "./dependencies/userRoomActorAtom";

/** True while the user is entering a room or in one. False until the engine has its dependencies. */
export const isInRoomAtom = atom((get) => {
  if (!get(hasPhoneAtom)) return false;
  const userRoom = get(userRoomActorAtom);
  return userRoom.matches("ENTERING_ROOM") || userRoom.matches("IN_ROOM");
});

export const useIsInRoom = () => useAtomValue(isInRoomAtom);
