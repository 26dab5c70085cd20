import { firstValues } from "../state/firstValues";
import type { Game, GameUser } from "../state/model";
import type { Store } from "../state/store";

/** The user's record for a game; created when there is none yet. */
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

/** Games that are not released yet are offered only to their testers. Others can play them in a room with a tester. */
export const listOfferedGames = ({ state }: Store, userId: number): Game[] => {
  const tested = state.gameUsers.filter((row) => row.userId === userId && row.isTester);
  return state.games.filter(({ id, releasedAt }) => releasedAt || tested.some(({ gameId }) => gameId === id));
};
