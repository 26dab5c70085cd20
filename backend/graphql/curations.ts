/** The rows of games on the home tab and in a room's choice of games, in the order in which they are shown. */
import type { CurationDisplayType, CurationKey } from "../../app/referenceData/enums.generated";
import type { Game } from "../state/model";
import { speakTo } from "../speech/speak";
import { t, type Speech } from "../speech/tr";
import type { Context } from "./context";
import { countPlays, getOfferedGames, getOwnGames, newestFirst } from "./gameLists";

/**
 * `describeCuration` sends on every property that it does not take out by name, so one added here
 * reaches the answer as well unless it is taken out there.
 */
type Curation = {
  key: CurationKey | null;
  title: Speech;
  emoji: string;
  displayType: CurationDisplayType;
  pick: (games: Game[], context: Context) => Game[];
  /** 10 if missing. */
  homeGameMaxToDisplay?: number;
  /** Whether the row is worth showing: with few games, some would only repeat the rows above. */
  isNews?: (picked: Game[], games: Game[]) => boolean;
  /**
   * A row without this is shown in both places, because `describeCuration` puts `EVERYWHERE`
   * before the row's own properties.
   */
  showIn?: "HOME_ONLY" | "ROOM_ONLY";
};

/**
 * Both limits count as playable: a game for 2 to 4 players passes for 2, 3 and 4, but not for 1 or
 * 5. The result is a function, so that it can serve directly as a `pick`.
 */
const playableBy = (players: number) => (games: Game[]) =>
  newestFirst(games).filter(
    (game) => game.multiplayerMinPlayers <= players && game.multiplayerMaxPlayers >= players,
  );

/**
 * Plays are counted once for each game before sorting, since the comparison runs many times.
 * `toSorted` leaves the given list alone and keeps the order of games with equal counts, so the
 * order in which they come in decides ties.
 */
const mostPlayedFirst = (games: Game[], context: Context) => {
  const plays = new Map(games.map(({ id }) => [id, countPlays(context, id)]));
  return games.toSorted((a, b) => plays.get(b.id)! - plays.get(a.id)!);
};

/**
 * Used by the first row and the last: with no more games than this, "New Games" already holds them
 * all.
 */
const FEATURED = 6;

/**
 * Comparing lengths is enough because the picks that use this only filter the offered games. 5
 * picked of 8 is news, 8 of 8 is not.
 */
const leavesSomeOut = (picked: Game[], games: Game[]) => picked.length < games.length;

export const curations: Curation[] = [
  {
    key: "NEW_GAMES",
    title: t("New Games"),
    emoji: "✨",
    displayType: "FEATURED",
    pick: (games) => newestFirst(games).slice(0, FEATURED),
  },
  {
    key: "PLAY_AGAIN",
    title: t("Play Again"),
    emoji: "🔁",
    displayType: "SIMPLE_LIST",
    pick: (_games, context) => getOwnGames(context, context.me.id, ({ lastPlayedAt }) => lastPlayedAt),
    // A single game is not worth a row above the top games.
    isNews: ({ length }) => length > 1,
  },
  {
    key: null,
    title: t("Top Games"),
    emoji: "🏆",
    displayType: "TOP",
    pick: (games, context) => mostPlayedFirst(games, context).slice(0, 12),
    homeGameMaxToDisplay: 12,
  },
  {
    key: "FIND_TEAMMATE",
    title: t("Find a Teammate"),
    emoji: "🤝",
    displayType: "FIND_TEAMMATE",
    // The order matters: games are filtered first and then sorted by plays, so that equally played
    // ones stay newest first.
    pick: (games, context) => mostPlayedFirst(playableBy(2)(games), context),
    homeGameMaxToDisplay: 8,
    showIn: "HOME_ONLY",
  },
  {
    key: "MY_FAVORITES",
    title: t("My Favorites"),
    emoji: "❤️",
    displayType: "SIMPLE_LIST",
    pick: (_games, context) => getOwnGames(context, context.me.id, ({ favoritedAt }) => favoritedAt),
  },
  {
    key: "BEST_FOR_2",
    title: t("Best for 2"),
    emoji: "✌️",
    displayType: "SIMPLE_LIST",
    pick: playableBy(2),
    isNews: leavesSomeOut,
    homeGameMaxToDisplay: 8,
  },
  {
    key: "BEST_FOR_3",
    title: t("Best for 3"),
    emoji: "🙌",
    displayType: "SIMPLE_LIST",
    pick: playableBy(3),
    isNews: leavesSomeOut,
    showIn: "ROOM_ONLY",
  },
  {
    key: "BEST_FOR_4_PLUS",
    title: t("Best for 4 or more"),
    emoji: "🎉",
    displayType: "SIMPLE_LIST",
    pick: (games, context) => mostPlayedFirst(playableBy(4)(games), context),
    isNews: leavesSomeOut,
  },
  {
    key: "BEST_FOR_1",
    title: t("While You Wait"),
    emoji: "☝️",
    displayType: "SIMPLE_LIST",
    pick: playableBy(1),
    isNews: leavesSomeOut,
    showIn: "ROOM_ONLY",
  },
  {
    key: null,
    title: t("All Games"),
    emoji: "🎮",
    displayType: "ALL_GAMES",
    pick: mostPlayedFirst,
    // `mostPlayedFirst` drops nothing, so this is the number of offered games: the row is shown
    // from 7 on.
    isNews: ({ length }) => length > FEATURED,
    homeGameMaxToDisplay: 8,
  },
];

/**
 * The defaults come before `...shown`, so a row's own `showIn` replaces `EVERYWHERE`. A row that
 * is not news stays in the answer with all its `gameIds`, but with 0 games to display on the home
 * tab. A row without `isNews` gives undefined, not false, and so keeps its number.
 */
export const describeCuration = (context: Context, curation: Curation) => {
  const { pick, isNews, title, homeGameMaxToDisplay = 10, ...shown } = curation;
  // The id is the row's place in `curations`, from 1, because `key` is null for more than one row.
  // Moving or inserting a row changes the ids of others. `indexOf` looks for the very same object,
  // so a copy of a row would get 0.
  const id = curations.indexOf(curation) + 1;
  const games = getOfferedGames(context);
  const picked = pick(games, context);
  return {
    visibility: "PUBLIC",
    showIn: "EVERYWHERE",
    homeGameMaxToDisplay: isNews?.(picked, games) === false ? 0 : homeGameMaxToDisplay,
    ...shown,
    id,
    localized: { id, title: title.id, titleTranslated: speakTo(context.parts.store, context.me)(title) },
    gameIds: picked.map((game) => game.id),
    updatedAt: context.parts.store.state.masterTablesUpdatedAt,
  };
};
