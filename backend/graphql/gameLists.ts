import type { Parts } from "../parts";
import { listOfferedGames } from "../rooms/plays";
import type { Game, GameUser } from "../state/model";
import type { Context } from "./context";

export const findGame = ({ parts }: Context, gameId: number) =>
  parts.store.state.games.find(({ id }) => id === gameId);

export const getPlays = ({ parts }: Context, gameId: number) =>
  parts.store.state.gameUsers.filter((row) => row.gameId === gameId);

export const countPlays = (context: Context, gameId: number) =>
  getPlays(context, gameId).reduce((sum, { plays }) => sum + plays, 0);

/** The link to an unreleased game lets people into its playtest. */
export const getGameLink = (
  { addresses }: Pick<Parts, "addresses">,
  { id, linkKey, releasedAt }: Game,
): string => `${addresses.http("app")}/${releasedAt ? "game" : "playtest"}/${linkKey}-${id.toString(36)}`;

export const getOfferedGames = ({ parts, me }: Context) => listOfferedGames(parts.store, me.id);

/** Unreleased games come first. */
export const newestFirst = (games: Game[]) =>
  games.toSorted((a, b) => Date.parse(b.releasedAt ?? "9999") - Date.parse(a.releasedAt ?? "9999"));

/** The games of a user for which `rank` gives something, highest first. */
export const getOwnGames = (
  context: Context,
  userId: number,
  rank: (row: GameUser) => string | number | null,
): Game[] => {
  const offered = new Map(getOfferedGames(context).map((game) => [game.id, game]));
  return context.parts.store.state.gameUsers
    .filter((row) => row.userId === userId && rank(row))
    .toSorted((a, b) => ((rank(a) ?? "") < (rank(b) ?? "") ? 1 : -1))
    .flatMap(({ gameId }) => offered.get(gameId) ?? []);
};
