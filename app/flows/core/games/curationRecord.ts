/** A curation is a list of games that the makers have put together, such as a row of the home tab. */
import type { CurationFragment } from "@/graphql/documents.generated";
import { logAnything } from "@/logging/logAnything";
import { skipTr } from "@/translation/tr";
import { isMatchingAllowed, type GameRecord } from "./gameRecord";

export type GamesMap = ReadonlyMap<number, GameRecord>;

/** Some curations include games of the whole catalogue. Their rows on the home tab show only the `listed` ones. */
const chooseGames = (
  displayType: CurationFragment["displayType"],
  games: GameRecord[],
  listed: GameRecord[],
) => {
  if (displayType === "ALL_GAMES") return games;
  return displayType === "FIND_TEAMMATE" ? games.filter(isMatchingAllowed) : listed;
};

export const mapCuration = (curation: CurationFragment, games: GameRecord[], gamesMap: GamesMap) => {
  const { id, localized, displayType, visibility } = curation;
  const gameIds = curation.gameIds ?? [];
  const listed = gameIds.flatMap((gameId) => (gameId && gamesMap.get(gameId)) || []);
  if (listed.length < gameIds.length)
    logAnything("UNEXPECTED_EVENT", {
      action: "mapCuration",
      msg: "Curation includes missing games",
      info: { curationId: id, missingGameIds: gameIds.filter((gameId) => !gameId || !gamesMap.has(gameId)) },
    });

  const mark = visibility === "PUBLIC" ? "" : " (🔒NOT PUBLIC)";
  return {
    id,
    showIn: curation.showIn,
    key: curation.key,
    displayType,
    emoji: curation.emoji,
    englishTitle: localized?.title ?? null,
    title: localized ? skipTr(`${localized.titleTranslated ?? ""}${mark}`) : null,
    games: chooseGames(displayType, games, listed),
    homeGames: listed.slice(0, curation.homeGameMaxToDisplay ?? 0),
    updatedAt: curation.updatedAt,
  };
};

export type CurationRecord = ReturnType<typeof mapCuration>;

type Named = Pick<CurationRecord, "id" | "englishTitle">;

/** For user journeys, which always have the English title. */
export const curationInfo = (curation: Named | null | undefined) =>
  curation ? { id: curation.id, title: curation.englishTitle } : null;

export const curationWithIndexInfo = (curation: Named | null | undefined, index: number) =>
  curation ? { id: curation.id, title: curation.englishTitle, index } : null;
