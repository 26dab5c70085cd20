import { gameOverFourPlayers, gameOverOnePlayer } from "./players";

const myPlayerId = "player-1";

export const wonAll = {
  args: { context: gameOverFourPlayers(["WON", "WON", "WON", "WON"]), myPlayerId },
};
export const wonMany = {
  args: { context: gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]), myPlayerId },
};
export const wonOne = {
  args: { context: gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]), myPlayerId },
};
export const wonSolo = { args: { context: gameOverOnePlayer("WON"), myPlayerId } };
