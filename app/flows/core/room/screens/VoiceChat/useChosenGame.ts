import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { useGameVersionQuery } from "@/gameHost/useGameVersionQuery";
import { useGameInfo } from "@/roomEngine/readModel/room";

/** The room's game, with its records from the catalogue. */
export const useChosenGame = () => {
  const gameInfo = useGameInfo();
  const { gameId = null, gameVersion: gameVersionId = null, gameStatus = null } = gameInfo ?? {};
  const { game } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  const { gameVersion } = useGameVersionQuery({ gameId, gameVersionId, fetchPolicy: "cache-first" });
  const isChosen = Boolean(gameId && gameVersionId);
  const isWaiting = isChosen && (gameStatus === null || gameStatus === "WAITING");
  return { gameInfo, game, gameVersion, isChosen, isWaiting };
};

export type ChosenGame = ReturnType<typeof useChosenGame>;
