/*
 * Turns the catalogue answer into lists and lookup maps of games and curations.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { GamesDocument } from "@/graphql/documents.generated";
import { mapCuration, type CurationRecord, type GamesMap } from "./curationRecord";
import { mapGame } from "./gameRecord";

/** The whole catalogue. Readers take it from the cache; `useGamesRefetchLogic` decides when it is fetched again. */
export const useGamesQuery = createQueryHook(GamesDocument, {
  // The games are mapped first, because each curation is built from them. Without an answer the
  // lists and maps are empty rather than undefined, so readers need no check of their own.
  data: (answer) => {
    const games = answer?.currentUserAllGames?.nodes.map(mapGame) ?? [];
    const gamesMap: GamesMap = new Map(games.map((game) => [game.gameId, game]));
    // Curations get the very game records listed above, not a second mapping of the answer.
    const curations =
      answer?.currentUserCurations?.nodes.map((curation) => mapCuration(curation, games, gamesMap)) ?? [];
    const curationsMap: ReadonlyMap<number, CurationRecord> = new Map(
      curations.map((curation) => [curation.id, curation]),
    );
    return { games, gamesMap, curations, curationsMap };
  },
});
