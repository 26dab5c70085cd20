import type { GameOverContext } from "@/gameHost/protocol/messages";
import { players } from "./players";

const myPlayerId = "player-1";
const endedBy = (reason: GameOverContext["reason"]) => ({
  args: { context: { players, reason }, myPlayerId },
});

export const collapsedInitially = {
  args: {
    context: {
      players,
      reason: "gameEnded",
      options: { players: { "player-1": "WON" }, minimizePopUp: true },
    } satisfies GameOverContext,
    myPlayerId,
  },
};
export const error = endedBy("err");
export const noOptions = endedBy("gameEnded");
export const playerLeftUnsupported = endedBy("playerLeft");
export const tooFewPlayers = endedBy("minPlayers");
