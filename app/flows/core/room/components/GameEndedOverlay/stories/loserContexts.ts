import { gameOverFourPlayers, gameOverOnePlayer } from "./players";

export const lostAll = {
  args: { context: gameOverFourPlayers(["LOST", "LOST", "LOST", "LOST"]), myPlayerId: "player-1" },
};
export const lostManyTied = {
  args: { context: gameOverFourPlayers(["TIE", "TIE", "LOST", "LOST"]), myPlayerId: "player-3" },
};
export const lostManyTiedWinner = {
  args: { context: gameOverFourPlayers(["TIE", "TIE", "WON", "LOST"]), myPlayerId: "player-4" },
};
export const lostManyWinners = {
  args: { context: gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]), myPlayerId: "player-3" },
};
export const lostOneWinner = {
  args: { context: gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]), myPlayerId: "player-2" },
};
export const lostSolo = { args: { context: gameOverOnePlayer("LOST"), myPlayerId: "player-1" } };
