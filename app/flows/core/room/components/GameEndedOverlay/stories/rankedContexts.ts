import type { GameOverContext } from "@/gameHost/protocol/messages";
import { gameOverEveryone, gameOverOnePlayer, players, storyPlayer } from "./players";

const threeScores: GameOverContext = {
  players,
  reason: "gameEnded",
  options: { players: { "player-1": 250, "player-2": 50, "player-3": 100 } },
};

const manyScores = [250, 175, 17, 17, 100, 1, 17, 17, 100, 17, 17, 100];
const idOf = (index: number) => `player-${index + 1}`;

const manyPlayers: GameOverContext = {
  players: Object.assign(
    { ...players },
    ...manyScores.map((_, index) => (index < 3 ? {} : storyPlayer(idOf(index)))),
  ),
  reason: "gameEnded",
  options: { players: Object.fromEntries(manyScores.map((score, index) => [idOf(index), score])) },
};

export const ranked1st = { args: { context: threeScores, myPlayerId: "player-1" } };
export const ranked2nd = { args: { context: threeScores, myPlayerId: "player-3" } };
export const rankedManyPlayers = { args: { context: manyPlayers, myPlayerId: "player-6" } };
export const rankedSolo = { args: { context: gameOverOnePlayer(100), myPlayerId: "player-1" } };
export const rankedSoloSpectator = { args: { context: gameOverOnePlayer(100), myPlayerId: "spectator" } };
export const rankedSpectator = { args: { context: threeScores, myPlayerId: "spectator" } };
export const rankedTeam = { args: { context: gameOverEveryone(1712312), myPlayerId: "player-1" } };
export const rankedTeamMinimized = {
  args: { context: gameOverEveryone(1712312, true), myPlayerId: "player-1" },
};
export const rankedTeamSpectator = { args: { context: gameOverEveryone(1712312), myPlayerId: "spectator" } };
