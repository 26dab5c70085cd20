import type { GameOverContext } from "@/gameHost/protocol/messages";
import { gameOverEveryone, gameOverOnePlayer, players, seenBy, storyPlayer } from "./players";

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

export const ranked1st = seenBy("player-1", threeScores);
export const ranked2nd = seenBy("player-3", threeScores);
export const rankedManyPlayers = seenBy("player-6", manyPlayers);
export const rankedSolo = seenBy("player-1", gameOverOnePlayer(100));
export const rankedSoloSpectator = seenBy("spectator", gameOverOnePlayer(100));
export const rankedSpectator = seenBy("spectator", threeScores);
export const rankedTeam = seenBy("player-1", gameOverEveryone(1712312));
export const rankedTeamMinimized = seenBy("player-1", gameOverEveryone(1712312, true));
export const rankedTeamSpectator = seenBy("spectator", gameOverEveryone(1712312));
