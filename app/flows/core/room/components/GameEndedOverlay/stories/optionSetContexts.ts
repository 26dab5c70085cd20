import type { GameOverContext } from "@/gameHost/protocol/messages";
import { players, seenBy } from "./players";

const myPlayerId = "player-1";
const endedBy = (reason: GameOverContext["reason"]) => seenBy(myPlayerId, { players, reason });

export const collapsedInitially = seenBy(myPlayerId, {
  players,
  reason: "gameEnded",
  options: { players: { "player-1": "WON" }, minimizePopUp: true },
});
export const error = endedBy("err");
export const noOptions = endedBy("gameEnded");
export const playerLeftUnsupported = endedBy("playerLeft");
export const tooFewPlayers = endedBy("minPlayers");
