/** Starts the link to a roommate, and logs the steps until it is connected. */
import type { AnyActorRef } from "xstate";
import type { ConnectionInfo } from "../dependencies/roomTypes";
import { startMonitor } from "../dependencies/startMonitor";
import { stateStringsOf } from "../dependencies/stateStrings";
import type { WebRTCConnection } from "../dependencies/webRTCController";
import { isLive, type RoommateActor } from "../roommate/connectionStatus";
import type { RoomContext } from "./roomTypes";

const CONNECTION = "VOICE_CHAT_SESSION.CONNECTION";
const CONNECTED = `${CONNECTION}.CONNECTED`;
const HEALTHY = `${CONNECTED}.HEALTHY`;

/** Calls `end` when the actor stops, for whatever reason. */
const whenEnded = (actor: AnyActorRef, end: () => void) => actor.subscribe({ complete: end, error: end });

const createConnection = async (
  { webRTCController, iceServers, isMuted }: RoomContext,
  roommate: RoommateActor,
): Promise<WebRTCConnection> => {
  const { roommateId } = roommate.getSnapshot().context;
  const connection = await webRTCController.getConnection(roommateId, iceServers, isMuted);
  if (!isLive(roommate)) {
    connection.close();
    throw new Error("The roommate was gone before the connection was there");
  }
  // Closes the link when the roommate's machine ends. `close` ends this watch, so that no closed link stays in memory.
  const watch = whenEnded(roommate, connection.close);

  connection.addConnectionStateChangeListener((state) => {
    if (state === "connected") roommate.send({ type: "onWebRTCConnected" });
    if (state === "disconnected") roommate.send({ type: "onWebRTCDisconnected" });
    if (state === "failed") roommate.send({ type: "onWebRTCFailed" });
  });
  connection.addIceCandidateReceiveListener((candidate) =>
    roommate.send({ type: "onIceCandidateFromWebRTC", candidate }),
  );
  connection.addIceConnectionStateChangeListener((state) => {
    if (state === "failed") roommate.send({ type: "onIceConnectionFailed" });
  });
  connection.addNegotiationNeededListener(() => roommate.send({ type: "onNegotiationNeeded" }));
  connection.addIceCandidateErrorListener((error) =>
    roommate.send({ type: "onAddIceCandidateFailed", error }),
  );
  return {
    ...connection,
    close: () => {
      watch.unsubscribe();
      connection.close();
    },
  };
};

const detailsOf = (roommate: RoommateActor) => {
  const { connectionInfo, ringType } = roommate.getSnapshot().context;
  return { connectionId: connectionInfo?.connectionId, isLeader: connectionInfo?.isLeader, ringType };
};

const watchPeerConnection = (context: RoomContext, roommate: RoommateActor, info: ConnectionInfo) => {
  const { roommateId, ringType } = roommate.getSnapshot().context;
  const watching = context.monitors[roommateId];
  if (watching && !watching.isStopped()) return;

  const monitor = startMonitor({
    log: context.stateLog,
    name: "PEER_CONNECTION_STATE_MONITOR",
    roomId: context.roomId,
    roommateId,
    ...info,
    ringType,
    roomJoinType: context.joinType,
    startingState: "WAITING_FOR_CONNECTION_INFO",
    sendingStates: ["WAITING_FOR_CONNECTION_INFO", HEALTHY, "USER_ENDED", "PEER_ENDED", "CONNECTION_FAILED"],
  });
  context.monitors[roommateId] = monitor;
  roommate.subscribe(({ value }) => monitor.handleChange(stateStringsOf(value), detailsOf(roommate)));
  whenEnded(roommate, monitor.stop);
};

export const startConnectingRoommate = (
  context: RoomContext,
  { roommateId, connectionInfo }: { roommateId: number; connectionInfo?: ConnectionInfo },
) => {
  const roommate = context.roommates[roommateId];
  if (!isLive(roommate) || !connectionInfo) return;
  const { connectionId, isLeader } = connectionInfo;
  watchPeerConnection(context, roommate, { connectionId, isLeader });
  roommate.send({
    type: "onInitialize",
    connectionId,
    isLeader,
    createConnection: () => createConnection(context, roommate),
  });
};

/** The active state that tells best how far the link is. */
const attemptStartsIn = (stateStrings: string[]): string =>
  ["CREATING_CONNECTION", "WAITING_FOR_CONNECTION_INFO", `${CONNECTED}.`, `${CONNECTION}.`]
    .map((beginning) => stateStrings.find((state) => state.startsWith(beginning)))
    .find(Boolean) ?? CONNECTED;

/** Each attempt has its own monitor, from its first step until the link works or the roommate's machine ends. */
export const updateConnectingMonitor = (
  context: RoomContext,
  event: { roommateId: number; connectionId?: number; isLeader?: boolean },
) => {
  const { roommateId, connectionId, isLeader } = event;
  const roommate = context.roommates[roommateId];
  if (!roommate) {
    const { roomId } = context;
    const err = "Roommate Actor missing";
    context.log({ category: "UNKNOWN_EVENT", msg: "CONNECTING_MONITOR_ERROR", roomId, event, err });
    return;
  }
  const snapshot = roommate.getSnapshot();
  const stateStrings = stateStringsOf(snapshot.value);
  const isDone = !isLive(roommate);

  let monitor = context.connectingMonitors[roommateId];
  if (!monitor || (monitor.isStopped() && !isDone)) {
    const startingState = attemptStartsIn(stateStrings);
    const isFirst = snapshot.context.reconnectingAttempts === 0;
    monitor = startMonitor({
      log: context.stateLog,
      name: isFirst ? "CONNECTING_WEBRTC_STATE_MONITOR" : "RECONNECTING_WEBRTC_STATE_MONITOR",
      roomId: context.roomId,
      roommateId,
      connectionId,
      isLeader,
      roomJoinType: context.joinType,
      ringType: snapshot.context.ringType,
      startingState,
      sendingStates: [
        startingState,
        "CONNECTION_FAILED",
        "PEER_ENDED",
        "USER_ENDED",
        `${CONNECTION}.READY_TO_CONNECT`,
        HEALTHY,
      ],
    });
    context.connectingMonitors[roommateId] = monitor;
  }
  monitor.handleChange(stateStrings, { roommateId, ...detailsOf(roommate) });
  if (isDone || stateStrings.includes(HEALTHY)) monitor.stop();
};

export const stopConnectingMonitors = ({ connectingMonitors }: RoomContext, endState: string) => {
  for (const monitor of Object.values(connectingMonitors)) {
    monitor.handleChange([endState]);
    monitor.stop();
  }
};
