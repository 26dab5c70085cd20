import { useCallback } from "react";
import { useGameId } from "@/roomEngine/readModel/room";
import { navigate } from "@/routes/navigationService";
import type { PendingGame } from "@/routes/routes";
import { selectGame } from "./selectGame";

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
