import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { ErrorRecord } from "@/store/duck";

/** One room at a time, and one that rings counts. The user sees it ring, and needs no other explanation. */
export const refuseWhileInRoom = () => {
  const engine = getPeerConnectionManager();
  if (engine.getUserRoomState() !== "IN_ROOM") return;
  const err: ErrorRecord = {
    msg: "The user is in a room already",
    wendleExpected: true,
    suppressErrorAlert: engine.isIncomingCall(),
  };
  throw err;
};
