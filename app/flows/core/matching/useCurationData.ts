/*
 * Picks one curation from the loaded games data and fills gaps, so that callers get a title and
 * lists even if nothing matches.
 */
import { useMemo } from "react";
import type { CurationRecord } from "@/flows/core/games/curationRecord";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import type { RootStackParams } from "@/routes/routes";

type Params = Pick<RootStackParams["MATCHING_CHOOSE_GAMES"], "curationId" | "curationKey">;
type CurationData = Pick<CurationRecord, "games" | "homeGames"> & { title: string };

const noCuration: CurationData = { title: "", games: [], homeGames: [] };

/** The list of games that a matching screen offers, named by its key or its id. */
export const useCurationData = (params: Params): CurationData & { isKnown: boolean } => {
  const { curations, isKnown } = useGamesQuery({ fetchPolicy: "cache-first" });
  // Runs again whenever `params` is a new object, so callers should pass a stable one.
  return useMemo(() => {
    const curation = curations.find(({ id, key }) =>
      "curationKey" in params ? key === params.curationKey : id === params.curationId,
    );
    // `isKnown` is passed on beside the empty fallback, since empty lists alone do not tell why
    // they are empty.
    return { ...(curation ? { ...curation, title: curation.title ?? "" } : noCuration), isKnown };
  }, [curations, isKnown, params]);
};
