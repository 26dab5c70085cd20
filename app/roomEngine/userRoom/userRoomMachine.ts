/** Where the user stands with rooms, for the whole life of the app. */
import { userRoomSetup } from "./userRoomSetup";

const lobby = userRoomSetup.createStateConfig({
  always: {
    guard: "callKeepActorNotSpawned",
    actions: ["spawnCallKeepMachine", "startCallKeepMonitor"],
  },
  on: {
    onIncomingCall: {
      target: "IN_ROOM",
      actions: ["spawnRoomMachine", "startRoomMonitor", "notifyCallKeepIncomingCall", "sendRoommates"],
    },
    onEnteringRoom: "ENTERING_ROOM",
    onJoinRoom: {
      target: "IN_ROOM",
      actions: ["spawnRoomMachine", "startRoomMonitor", "notifyCallKeepJoinRoom", "sendRoommates"],
    },
    onJoinSoloRoom: {
      target: "IN_ROOM",
      actions: ["spawnRoomMachine", "startRoomMonitor", "notifyCallKeepJoinRoom"],
    },
    onMatchingRequested: "MATCHING",
    onStartWaitingForMatch: {
      target: "MATCHING.WAITING_FOR_MATCH",
      actions: "notifyCallKeepStartMatching",
    },
    onLeaveRoom: {},
  },
});

const matching = userRoomSetup.createStateConfig({
  initial: "REQUESTED",
  on: {
    // The roommates of a match come with the room's state.
    onJoinRoom: {
      target: "IN_ROOM",
      actions: ["spawnRoomMachine", "startRoomMonitor", "notifyCallKeepJoinRoom"],
    },
    onMatchNotFound: { target: "LOBBY", actions: "forwardToCallKeepActor" },
    onMatchingError: { target: "LOBBY", actions: ["forwardToCallKeepActor", "logMatchingError"] },
    onCancelMatching: { target: "LOBBY", actions: "forwardToCallKeepActor" },
  },
  states: {
    REQUESTED: {
      on: {
        onStartWaitingForMatch: {
          target: "WAITING_FOR_MATCH",
          actions: "notifyCallKeepStartMatching",
        },
      },
    },
    WAITING_FOR_MATCH: { on: { onStartWaitingForMatch: {}, onMatchingRequested: {} } },
  },
});

/** Two people may ring each other at once: one of them then has the own room ended while entering it. */
const enteringRoom = userRoomSetup.createStateConfig({
  on: {
    onJoinRoom: lobby.on.onJoinRoom,
    onJoinSoloRoom: lobby.on.onJoinSoloRoom,
    onIncomingCall: lobby.on.onIncomingCall,
    onUnexpectedRoomEnd: [
      { guard: "hasRoomActor", actions: ["forwardToRoomActor", "notifyCallKeepEndRoom"] },
      { target: "LOBBY", actions: "notifyCallKeepEndRoom" },
    ],
    onLeaveRoom: [
      { guard: "hasRoomActor", actions: ["forwardToRoomActor", "notifyCallKeepEndRoom"] },
      { target: "LOBBY", actions: "notifyCallKeepEndRoom" },
    ],
    onRoomEnded: { target: "LOBBY", actions: "notifyCallKeepEndRoom" },
    onEnteringRoom: {},
    onLockStatusChange: { guard: "hasRoomActor", actions: "forwardToRoomActor" },
  },
});

const toRoom = { actions: "forwardToRoomActor" } as const;
const toCallKeep = { actions: "forwardToCallKeepActor" } as const;
const toBoth = { actions: ["forwardToRoomActor", "forwardToCallKeepActor"] } as const;

/** Only the room itself ends this state. */
const inRoom = userRoomSetup.createStateConfig({
  on: {
    onAcceptedJoinRoomRequest: toBoth,
    onSetMute: toBoth,
    onLeaveRoom: { actions: ["forwardToRoomActor", "notifyCallKeepEndRoom"] },
    onReconnecting: toRoom,
    onRejectedJoinRoomRequest: toRoom,
    onRoommatePlayerIdUpdate: toRoom,
    onRoommateSetMute: toRoom,
    onSignalingDataReceived: toRoom,
    onUnexpectedRoomEnd: toRoom,
    onLockStatusChange: toRoom,
    onRoomSocketConnected: toRoom,
    onRoomSocketReconnecting: toRoom,
    onGameUpdated: toRoom,
    onRoommateReadyToConnect: { actions: ["forwardToRoomActor", "notifyCallKeepRoommateAdded"] },
    onRoommateAdded: { actions: ["forwardToRoomActor", "notifyCallKeepRoommateAdded"] },
    onRoommateLeave: { actions: ["forwardToRoomActor", "notifyCallKeepRoommateLeft"] },
    onDoStayAloneInRoom: toCallKeep,
    onRoomJoinComplete: toCallKeep,
    onRoomLockStatusChange: toCallKeep,
    onRoomEnded: { target: "LOBBY", actions: "notifyCallKeepEndRoom" },
    onRoomEndedFeedbackRequired: {
      target: "LOBBY",
      actions: ["notifyFeedbackNeeded", "notifyCallKeepEndRoom"],
    },
    onEnteringRoom: {},
    onJoinRoom: {},
  },
});

export const userRoomMachine = userRoomSetup.createMachine({
  id: "userRoomMachineV3",
  context: ({ input }) => input,
  initial: "LOBBY",
  on: {
    // These may arrive just after what they are about has ended.
    onCancelMatching: {},
    onMatchingError: {},
    onMatchNotFound: {},
    onAcceptedJoinRoomRequest: {},
    onLockStatusChange: {},
    onSetMute: {},
    onRoommateSetMute: {},
    onDoStayAloneInRoom: {},
    onUnexpectedRoomEnd: {},
    onAppStateChange: { actions: "notifyCallKeepAppStateChange" },
    "*": [
      { guard: "isChildNotice", actions: "renewSnapshot" },
      { guard: "isRoomEventAfterRoomEnd", actions: "logRoomEventAfterRoomEnd" },
      { actions: "logUnhandledEvent" },
    ],
  },
  states: { LOBBY: lobby, MATCHING: matching, ENTERING_ROOM: enteringRoom, IN_ROOM: inRoom },
});
