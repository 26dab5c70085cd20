import { store } from "@/atoms/atomStore";
import { roomSocketAtom } from "@/roomEngine/readModel/room";
import type { RoomSocket } from "@/roomEngine/socket/socketTypes";

export const getIsRoomSocketAvailable = (): boolean => store.get(roomSocketAtom) !== null;

/** The connection to the room server. Throws while there is no room. */
export const getRoomSocket = (): RoomSocket => {
  const socket = store.get(roomSocketAtom);
  if (!socket) throw new Error("roomSocketAtom has not been initialized");
  return socket;
};
