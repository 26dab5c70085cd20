/** The rows of the games' home, in the order in which they are shown. */
import type { Game } from "../state/model";
import type { Context } from "./context";
import { getOwnGames, newestFirst } from "./gameLists";

type Curation = {
  key: string;
  title: string;
  emoji: string;
  displayType: string;
  pick: (games: Game[], context: Context) => Game[];
};

const playableBy = (players: number) => (games: Game[]) =>
  games.filter((game) => game.multiplayerMinPlayers <= players && game.multiplayerMaxPlayers >= players);

export const curations: Curation[] = [
  {
    key: "NEW_GAMES",
    title: "New Games",
    emoji: "✨",
    displayType: "FEATURED",
    pick: (games) => newestFirst(games).slice(0, 5),
  },
  {
    key: "PLAY_AGAIN",
    title: "Play Again",
    emoji: "🔁",
    displayType: "SIMPLE_LIST",
    pick: (_games, context) => getOwnGames(context, context.me.id, ({ lastPlayedAt }) => lastPlayedAt),
  },
  {
    key: "FIND_TEAMMATE",
    title: "Find a Teammate",
    emoji: "🤝",
    displayType: "FIND_TEAMMATE",
    pick: playableBy(2),
  },
  { key: "BEST_FOR_2", title: "Best for 2", emoji: "✌️", displayType: "TOP", pick: playableBy(2) },
  {
    key: "BEST_FOR_4_PLUS",
    title: "Best for 4 and more",
    emoji: "🎉",
    displayType: "SIMPLE_LIST",
    pick: playableBy(4),
  },
  {
    key: "BEST_FOR_1",
    title: "While You Wait",
    emoji: "☝️",
    displayType: "SIMPLE_LIST",
    pick: playableBy(1),
  },
  {
    key: "MY_FAVORITES",
    title: "My Favorites",
    emoji: "❤️",
    displayType: "SIMPLE_LIST",
    pick: (_games, context) => getOwnGames(context, context.me.id, ({ favoritedAt }) => favoritedAt),
  },
];

export const describeCuration = (context: Context, { pick, title, ...curation }: Curation) => {
  const { state } = context.parts.store;
  const id = curations.findIndex(({ key }) => key === curation.key) + 1;
  return {
    ...curation,
    id,
    visibility: "PUBLIC",
    showIn: "EVERYWHERE",
    localized: { id, title, titleTranslated: title },
    homeGameMaxToDisplay: 10,
    gameIds: pick(state.games, context).map((game) => game.id),
    updatedAt: state.masterTablesUpdatedAt,
  };
};
