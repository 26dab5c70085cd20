import { useCallback } from "react";
import { store } from "@/atoms/atomStore";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { roomSocketAtom, useGameId } from "@/roomEngine/readModel/room";
import { navigate, navigateTop } from "@/routes/navigationService";
import type { PendingGame } from "@/routes/routes";

/** Starts or restarts a game for everybody in the room. */
export const selectGame = (gameId: number) => {
  // The user may have left the room while the card that asked them was closing.
  if (!store.get(isInRoomAtom)) return;
  navigateTop("ROOM", { screen: "VOICE_CHAT" });
  store.get(roomSocketAtom)?.sendMsg({ action: "SELECT_GAME", gameId });
};

/** For a tap on a game inside a room: the first game starts at once, a later change must be confirmed. */
export const useRoomChangeGameFlow = () => {
  const currentGameId = useGameId();
  const onChangeGame = useCallback(
    (pendingGame: PendingGame) => {
      if (!currentGameId) return selectGame(pendingGame.gameId);
      if (pendingGame.gameId === currentGameId) return navigate("CONFIRM_RESTART_GAME_POP_UP");
      navigate("CONFIRM_CHANGE_GAME_POP_UP", { pendingGame });
    },
    [currentGameId],
  );
  return { onChangeGame };
};
