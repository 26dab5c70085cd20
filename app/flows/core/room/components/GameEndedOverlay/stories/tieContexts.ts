import { gameOverFourPlayers, seenBy } from "./players";

export const tieAll = seenBy("player-1", gameOverFourPlayers(["TIE", "TIE", "TIE", "TIE"]));
export const tieManyWinners = seenBy("player-3", gameOverFourPlayers(["WON", "WON", "TIE", "TIE"]));
export const tieOneWinner = seenBy("player-2", gameOverFourPlayers(["WON", "TIE", "TIE", "TIE"]));
