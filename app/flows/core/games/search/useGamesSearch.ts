/*
 * Narrows a list of games to those that match a search text. A word index is built from titles and
 * descriptions, the typed text is followed with a delay, and the ids found are turned back into
 * games through the catalogue map.
 */
import { useMemo } from "react";
import { createWordIndex } from "@/components/lists/createWordIndex";
import { navHeaderCollapseAnimationDuration } from "@/componentsCore/header/useNavHeaderSearch";
import { useTrailingValue } from "@/utils/useTrailingValue";
import type { GameRecord } from "../gameRecord";
import { useGamesQuery } from "../useGamesQuery";

/** Shorter lists have no search field. */
export const showSearchIfMoreThanGames = 15;

type Search = { games: GameRecord[]; searchText: string };

/** The games whose title or description matches the search, the best matches first. */
export const useGamesSearch = ({ games, searchText }: Search): GameRecord[] => {
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  // Indexing the texts again is needed only when the list changes, not for each typed letter.
  const index = useMemo(
    () =>
      createWordIndex(
        games.map(({ gameId, title, description }) => [gameId, `${title} ${description ?? ""}`] as const),
      ),
    [games],
  );
  // Waits 50 ms longer than the header's collapse animation before it takes over a new text.
  const query = useTrailingValue(searchText, navHeaderCollapseAnimationDuration + 50);
  // A blank query returns the given array itself, in its own order. An id missing from the map
  // becomes an empty array, which flatMap drops.
  return useMemo(
    () => (query.trim() ? index.search(query).flatMap((id) => gamesMap.get(id) ?? []) : games),
    [games, gamesMap, index, query],
  );
};
