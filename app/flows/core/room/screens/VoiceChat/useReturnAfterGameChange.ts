import { useEffect } from "react";
import type { GameInfo } from "@/roomEngine/dependencies/roomTypes";
import { navigateTop, navigationRef } from "@/routes/navigationService";

const gameChoices = ["CONFIRM_CHANGE_GAME_POP_UP", "CONFIRM_RESTART_GAME_POP_UP", "ROOM_GAMES"];

/** Somebody has chosen: whoever is still choosing comes back to the game. */
export const useReturnAfterGameChange = (game: GameInfo | null) => {
  const gameId = game?.gameId;
  const gameSessionId = game?.gameSessionId;
  useEffect(() => {
    const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
    if (route && gameChoices.includes(route.name)) navigateTop("ROOM", { screen: "VOICE_CHAT" });
  }, [gameId, gameSessionId]);
};
