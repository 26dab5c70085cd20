/** The rows of the games' home, and of a room's choice of games, in the order in which they are shown. */
import type { CurationDisplayType, CurationKey } from "../../app/referenceData/enums.generated";
import type { Game } from "../state/model";
import { speakTo } from "../speech/speak";
import { t, type Speech } from "../speech/tr";
import type { Context } from "./context";
import { getOwnGames, newestFirst } from "./gameLists";

type Curation = {
  key: CurationKey | null;
  title: Speech;
  emoji: string;
  displayType: CurationDisplayType;
  pick: (games: Game[], context: Context) => Game[];
  /** Ten, unless it says something else. */
  homeGameMaxToDisplay?: number;
  showIn?: "HOME_ONLY" | "ROOM_ONLY";
};

const playableBy = (players: number) => (games: Game[]) =>
  newestFirst(games).filter(
    (game) => game.multiplayerMinPlayers <= players && game.multiplayerMaxPlayers >= players,
  );

const mostPlayedFirst = (games: Game[]) => games.toSorted((a, b) => b.formerPlays - a.formerPlays);

export const curations: Curation[] = [
  {
    key: "NEW_GAMES",
    title: t("New Games"),
    emoji: "✨",
    displayType: "FEATURED",
    pick: (games) => newestFirst(games).slice(0, 6),
  },
  {
    key: "PLAY_AGAIN",
    title: t("Play Again"),
    emoji: "🔁",
    displayType: "SIMPLE_LIST",
    pick: (_games, context) => getOwnGames(context, context.me.id, ({ lastPlayedAt }) => lastPlayedAt),
  },
  {
    key: null,
    title: t("Top Games"),
    emoji: "🏆",
    displayType: "TOP",
    pick: (games) => mostPlayedFirst(games).slice(0, 12),
    homeGameMaxToDisplay: 12,
  },
  {
    key: "FIND_TEAMMATE",
    title: t("Find a Teammate"),
    emoji: "🤝",
    displayType: "FIND_TEAMMATE",
    pick: (games) => mostPlayedFirst(playableBy(2)(games)),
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
    homeGameMaxToDisplay: 8,
  },
  {
    key: "BEST_FOR_3",
    title: t("Best for 3"),
    emoji: "🙌",
    displayType: "SIMPLE_LIST",
    pick: playableBy(3),
    showIn: "ROOM_ONLY",
  },
  {
    key: "BEST_FOR_4_PLUS",
    title: t("Best for 4 and more"),
    emoji: "🎉",
    displayType: "SIMPLE_LIST",
    pick: (games) => mostPlayedFirst(playableBy(4)(games)),
  },
  {
    key: "BEST_FOR_1",
    title: t("While You Wait"),
    emoji: "☝️",
    displayType: "SIMPLE_LIST",
    pick: playableBy(1),
  },
  {
    key: null,
    title: t("All Games"),
    emoji: "🎮",
    displayType: "ALL_GAMES",
    pick: mostPlayedFirst,
    homeGameMaxToDisplay: 8,
  },
];

export const describeCuration = (context: Context, curation: Curation) => {
  const { state } = context.parts.store;
  const { pick, title, ...shown } = curation;
  const id = curations.indexOf(curation) + 1;
  return {
    visibility: "PUBLIC",
    showIn: "EVERYWHERE",
    homeGameMaxToDisplay: 10,
    ...shown,
    id,
    localized: { id, title: title.id, titleTranslated: speakTo(context.parts.store, context.me)(title) },
    gameIds: pick(state.games, context).map((game) => game.id),
    updatedAt: state.masterTablesUpdatedAt,
  };
};
