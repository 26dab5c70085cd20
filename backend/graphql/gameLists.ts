import type { Game, GameUser } from "../state/model";
import type { Context } from "./context";

export const findGame = ({ parts }: Context, gameId: number) =>
  parts.store.state.games.find(({ id }) => id === gameId);

export const getPlays = ({ parts }: Context, gameId: number) =>
  parts.store.state.gameUsers.filter((row) => row.gameId === gameId);

export const newestFirst = (games: Game[]) =>
  games.toSorted((a, b) => b.releasedAt.localeCompare(a.releasedAt));

/** The games of a user for which `rank` gives something, highest first. */
export const getOwnGames = (
  context: Context,
  userId: number,
  rank: (row: GameUser) => string | number | null,
): Game[] =>
  context.parts.store.state.gameUsers
    .filter((row) => row.userId === userId && rank(row))
    .toSorted((a, b) => ((rank(a) ?? "") < (rank(b) ?? "") ? 1 : -1))
    .flatMap(({ gameId }) => findGame(context, gameId) ?? []);
