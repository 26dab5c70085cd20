import { gameOverFourPlayers, gameOverOnePlayer, seenBy } from "./players";

export const lostAll = seenBy("player-1", gameOverFourPlayers(["LOST", "LOST", "LOST", "LOST"]));
export const lostManyTied = seenBy("player-3", gameOverFourPlayers(["TIE", "TIE", "LOST", "LOST"]));
export const lostManyTiedWinner = seenBy("player-4", gameOverFourPlayers(["TIE", "TIE", "WON", "LOST"]));
export const lostManyWinners = seenBy("player-3", gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]));
export const lostOneWinner = seenBy("player-2", gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]));
export const lostSolo = seenBy("player-1", gameOverOnePlayer("LOST"));
