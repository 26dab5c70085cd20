import { gameOverEveryone, gameOverFourPlayers, gameOverOnePlayer, seenBy } from "./players";

const myPlayerId = "spectator";

export const spectatorLostAll = seenBy(myPlayerId, gameOverFourPlayers(["LOST", "LOST", "LOST", "LOST"]));
export const spectatorLostEveryone = seenBy(myPlayerId, gameOverEveryone("LOST"));
export const spectatorLostSolo = seenBy(myPlayerId, gameOverOnePlayer("LOST"));
export const spectatorTieEveryone = seenBy(myPlayerId, gameOverEveryone("TIE"));
export const spectatorTiedAll = seenBy(myPlayerId, gameOverFourPlayers(["TIE", "TIE", "TIE", "TIE"]));
export const spectatorTiedMany = seenBy(myPlayerId, gameOverFourPlayers(["TIE", "TIE", "LOST", "LOST"]));
export const spectatorWonAll = seenBy(myPlayerId, gameOverFourPlayers(["WON", "WON", "WON", "WON"]));
export const spectatorWonEveryone = seenBy(myPlayerId, gameOverEveryone("WON"));
export const spectatorWonMany = seenBy(myPlayerId, gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]));
export const spectatorWonOne = seenBy(myPlayerId, gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]));
export const spectatorWonSolo = seenBy(myPlayerId, gameOverOnePlayer("WON"));
