import { firstValues } from "../state/firstValues";
import type { Game, GameUser } from "../state/model";
import type { Store } from "../state/store";

/** What a user has to do with a game; made at the first occasion. */
export const getGameUser = ({ state }: Store, gameId: number, userId: number): GameUser => {
  const known = state.gameUsers.find((row) => row.gameId === gameId && row.userId === userId);
  if (known) return known;
  const row: GameUser = { ...firstValues.gameUsers(), gameId, userId };
  state.gameUsers.push(row);
  return row;
};

export const countPlay = (store: Store, gameId: number, userId: number) => {
  const row = getGameUser(store, gameId, userId);
  row.plays++;
  row.lastPlayedAt = new Date().toISOString();
};

/** What is not out yet is offered to its testers alone; others play it in a room with one of them. */
export const listOfferedGames = ({ state }: Store, userId: number): Game[] => {
  const tested = state.gameUsers.filter((row) => row.userId === userId && row.isTester);
  return state.games.filter(({ id, releasedAt }) => releasedAt || tested.some(({ gameId }) => gameId === id));
};
