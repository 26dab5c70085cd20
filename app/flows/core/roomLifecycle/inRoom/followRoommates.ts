/*
 * Brings the engine's links in line with the roommates' states from the server, in one independent
 * run per roommate. Each run compares the server's connection id with the engine's, and then
 * rejects the news, closes the link, replaces it or leaves it alone.
 */
import type { RoommateState } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";

/** Updates the link to one roommate to match the server's state. A higher `connectionId` means a newer link. */
const followRoommate = async (
  roomId: number,
  userId: number,
  roommateId: number,
  roommate: RoommateState,
) => {
  const engine = getPeerConnectionManager();
  const { connection, socketStatus, playerId, displayName, avatar, source } = roommate;
  const info = engine.getPeerConnectionInfo(roommateId);
  const localId = info?.connectionInfo?.connectionId;
  const incomingId = connection?.connectionId;
  // With the local id 10, an incoming 9 is stale, 11 is newer and 10 is neither. A missing
  // incoming id is neither as well, so an ENDED message without a connection still closes the
  // link.
  const isStale = localId !== undefined && incomingId !== undefined && incomingId < localId;
  const isNewer = incomingId !== undefined && (localId === undefined || incomingId > localId);

  // Stands before the stale check, so a new player id is taken over even if the connection id is
  // out of date.
  if (info && !info.done && info.playerId !== playerId) engine.updatePlayerId(roomId, roommateId, playerId);

  if (isStale)
    throw {
      msg: "Socket msg with stale connection ID",
      localConnectionId: localId,
      incomingConnectionId: incomingId,
    };
  if (socketStatus === "ENDED") {
    if (info && info.connectionStatus !== "PEER_ENDED")
      await engine.closePeerConnection(roomId, roommateId, "PEER_ENDED");
    return;
  }
  if (!isNewer) return;
  // Waits, so that the old link has finished closing before its successor is created.
  if (engine.hasPeerConnection(roomId, roommateId))
    await engine.closePeerConnection(roomId, roommateId, "RECONNECTING");
  if (socketStatus !== "CONNECTED") return;
  const connectionInfo = { connectionId: incomingId, isLeader: connection?.leaderUserId === userId };
  engine.createPeerConnection({
    roomId,
    roommateId,
    connectionInfo,
    displayName,
    avatar,
    playerId,
    source,
  });
};

/** In parallel, so that a link that does not close delays no other roommate. */
export const followRoommates = async (
  roomId: number,
  userId: number,
  roommates: Record<string, RoommateState>,
) => {
  const outcomes = await Promise.allSettled(
    Object.entries(roommates).map(([id, roommate]) => followRoommate(roomId, userId, Number(id), roommate)),
  );
  // The first failure in the order of the entries is thrown, and only after all runs have settled.
  const failure = outcomes.find(({ status }) => status === "rejected");
  if (failure) throw (failure as PromiseRejectedResult).reason;
};
