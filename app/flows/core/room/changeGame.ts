import { useCallback } from "react";
import { store } from "@/atoms/atomStore";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { roomSocketAtom, useGameId } from "@/roomEngine/readModel/room";
import { navigate, navigateTop } from "@/routes/navigationService";
import type { PendingGame } from "@/routes/routes";

/** Starts a game for everybody in the room, or starts it again. */
export const selectGame = (gameId: number) => {
  // The user may have left while the card that asked was closing.
  if (!store.get(isInRoomAtom)) return;
  navigateTop("ROOM", { screen: "VOICE_CHAT" });
  store.get(roomSocketAtom)?.sendMsg({ action: "SELECT_GAME", gameId });
};

/** What a tap on a game does inside a room: the first one starts at once, later ones ask first. */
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
