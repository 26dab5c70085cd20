import { gameOverFourPlayers, gameOverOnePlayer, seenBy } from "./players";

const myPlayerId = "player-1";

export const wonAll = seenBy(myPlayerId, gameOverFourPlayers(["WON", "WON", "WON", "WON"]));
export const wonMany = seenBy(myPlayerId, gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]));
export const wonOne = seenBy(myPlayerId, gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]));
export const wonSolo = seenBy(myPlayerId, gameOverOnePlayer("WON"));
