import { gameOverFourPlayers } from "./players";

export const tieAll = {
  args: { context: gameOverFourPlayers(["TIE", "TIE", "TIE", "TIE"]), myPlayerId: "player-1" },
};
export const tieManyWinners = {
  args: { context: gameOverFourPlayers(["WON", "WON", "TIE", "TIE"]), myPlayerId: "player-3" },
};
export const tieOneWinner = {
  args: { context: gameOverFourPlayers(["WON", "TIE", "TIE", "TIE"]), myPlayerId: "player-2" },
};
