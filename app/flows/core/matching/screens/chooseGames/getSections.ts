import type { GameRecord } from "@/flows/core/games/gameRecord";
import { staticTr, t } from "@/translation/tr";

export type Section = { key: string } & (
  { type: "heading"; label: string } | { type: "games"; games: GameRecord[] } | { type: "separator" }
);

type Content = {
  games: GameRecord[];
  homeGames: GameRecord[];
  /** Null while the search field is empty. */
  found: GameRecord[] | null;
};

const heading = (key: string, label: string): Section => ({ key, type: "heading", label: staticTr(label) });
const list = (key: string, games: GameRecord[]): Section => ({ key, type: "games", games });

/** Popular games come first, and are not repeated in the second list. */
export const getSections = ({ games, homeGames, found }: Content): Section[] => {
  if (found) return [heading("searchResultsHeading", t("Search Results")), list("searchResultsGames", found)];
  const others = games.filter(({ gameId }) => !homeGames.some((popular) => popular.gameId === gameId));
  const allHeading = heading("allHeading", t("All Games"));
  // If all games are popular, the second list would be empty.
  if (!homeGames.length || !others.length) return [allHeading, list("allGames", games)];
  return [
    heading("homeHeading", t("Popular")),
    list("homeGames", homeGames),
    { key: "separator", type: "separator" },
    allHeading,
    list("allGames", others),
  ];
};
