import { store } from "@/atoms/atomStore";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { roomSocketAtom } from "@/roomEngine/readModel/room";
import { navigateTop } from "@/routes/navigationService";

/** Starts a game for everybody in the room, or starts it again. */
export const selectGame = (gameId: number) => {
  // The user may have left while the card that asked was closing.
  if (!store.get(isInRoomAtom)) return;
  navigateTop("ROOM", { screen: "VOICE_CHAT" });
  store.get(roomSocketAtom)?.sendMsg({ action: "SELECT_GAME", gameId });
};
