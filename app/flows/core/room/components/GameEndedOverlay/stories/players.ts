/** Players for the stories, and results of their rounds. */
import { avatarUrl } from "@/components/avatar/avatarAddresses";
import type { GameOverContext, GamePlayer, GameResult } from "@/gameHost/protocol/messages";

type Players = Record<string, GamePlayer>;
/** A result, or a score. */
type Outcome = GameResult | number;

const defaultAvatarUrl = avatarUrl([337, 105, 329, 673, 341, 362, 353, 270, 579, 566, 483, 476]);

export const storyPlayer = (playerId: string, displayName = "", url = defaultAvatarUrl): Players => ({
  [playerId]: { playerId, displayName: displayName || playerId, avatarUrl: url },
});

export const players: Players = {
  ...storyPlayer(
    "player-1",
    "PixelComet",
    avatarUrl([338, 106, 333, 672, 340, 365, 354, 267, 580, 565, 495, 473]),
  ),
  ...storyPlayer(
    "player-2",
    "LunarKite",
    avatarUrl([336, 103, 335, 670, 339, 362, 356, 271, 578, 569, 480, 477, 280]),
  ),
  ...storyPlayer("player-3", "Superlongusernameusername"),
  ...storyPlayer("player-4", "fourth one"),
};

type OutcomesOfPlayers = NonNullable<GameOverContext["options"]>["players"];

const gameOverFor = (outcomes: Record<string, Outcome>): GameOverContext => ({
  players,
  reason: "gameEnded",
  options: { players: outcomes as OutcomesOfPlayers },
});

export const gameOverOnePlayer = (outcome: Outcome) => gameOverFor({ "player-1": outcome });

export const gameOverFourPlayers = (outcomes: readonly [Outcome, Outcome, Outcome, Outcome]) =>
  gameOverFor(Object.fromEntries(outcomes.map((outcome, index) => [`player-${index + 1}`, outcome])));

export const gameOverEveryone = (everyone: Outcome, minimizePopUp = false): GameOverContext => ({
  players,
  reason: "gameEnded",
  options: { everyone, minimizePopUp },
});

/** The card of an ended round, as one player sees it. */
export const seenBy = (myPlayerId: string, context: GameOverContext) => ({ args: { context, myPlayerId } });
