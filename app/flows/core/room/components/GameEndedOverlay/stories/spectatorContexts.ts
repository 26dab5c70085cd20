import { gameOverEveryone, gameOverFourPlayers, gameOverOnePlayer } from "./players";

const myPlayerId = "spectator";

export const spectatorLostAll = {
  args: { context: gameOverFourPlayers(["LOST", "LOST", "LOST", "LOST"]), myPlayerId },
};
export const spectatorLostEveryone = { args: { context: gameOverEveryone("LOST"), myPlayerId } };
export const spectatorLostSolo = { args: { context: gameOverOnePlayer("LOST"), myPlayerId } };
export const spectatorTieEveryone = { args: { context: gameOverEveryone("TIE"), myPlayerId } };
export const spectatorTiedAll = {
  args: { context: gameOverFourPlayers(["TIE", "TIE", "TIE", "TIE"]), myPlayerId },
};
export const spectatorTiedMany = {
  args: { context: gameOverFourPlayers(["TIE", "TIE", "LOST", "LOST"]), myPlayerId },
};
export const spectatorWonAll = {
  args: { context: gameOverFourPlayers(["WON", "WON", "WON", "WON"]), myPlayerId },
};
export const spectatorWonEveryone = { args: { context: gameOverEveryone("WON"), myPlayerId } };
export const spectatorWonMany = {
  args: { context: gameOverFourPlayers(["WON", "WON", "LOST", "LOST"]), myPlayerId },
};
export const spectatorWonOne = {
  args: { context: gameOverFourPlayers(["WON", "LOST", "LOST", "LOST"]), myPlayerId },
};
export const spectatorWonSolo = { args: { context: gameOverOnePlayer("WON"), myPlayerId } };
