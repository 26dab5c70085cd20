import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { ErrorRecord } from "@/store/duck";

/** Throws if the user is in a room or is being called. A call is on the screen, so that it needs no alert. */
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
