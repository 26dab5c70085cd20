import { firstValues } from "../state/firstValues";
import type { GameUser } from "../state/model";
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
