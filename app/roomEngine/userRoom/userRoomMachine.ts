/** Knows whether the user is in a room, entering one or looking for one, for as long as the app runs. */
import { userRoomSetup } from "./userRoomSetup";

/**
 * The guard on `always` turns false once the call-keep machine exists, which stops this transition
 * from repeating each time the lobby is entered. In the action lists the order counts: the monitor
 * throws if its machine has not been spawned, and `sendRoommates` needs the new room.
 * `onLeaveRoom: {}` takes the event and does nothing, so it does not reach the "*" handler and get
 * logged. `enteringRoom` reuses the three entry transitions, so a change here applies there too.
 */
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

/**
 * A search starts in REQUESTED, or directly in WAITING_FOR_MATCH if the lobby receives
 * `onStartWaitingForMatch` first. Call keep is told on the way into WAITING_FOR_MATCH, and the
 * empty handlers there keep a repeated event from telling it again. `onJoinRoom` has no
 * `sendRoommates` here, unlike in the lobby.
 */
const matching = userRoomSetup.createStateConfig({
  initial: "REQUESTED",
  on: {
    // The server sends the match's roommates with the room's state.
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

/** If two people call each other at once, the server ends the room of one of them while they are still entering it. */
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

/**
 * `as const` keeps the action names as literal types, which the typed setup needs to check them.
 */
const toRoom = { actions: "forwardToRoomActor" } as const;
/**
 * In IN_ROOM, these events leave the room machine untouched.
 */
const toCallKeep = { actions: "forwardToCallKeepActor" } as const;
/**
 * Used where the call screen and the room must both follow, as with mute.
 */
const toBoth = { actions: ["forwardToRoomActor", "forwardToCallKeepActor"] } as const;

/** This state only ends when the room machine has ended. */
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

/**
 * A handler in the current state goes before the ones here, which are the fallback for all states.
 * For example, `onSetMute` reaches both child machines in IN_ROOM but is dropped silently in
 * LOBBY. The choices under "*" are tried from top to bottom: notices from child machines first,
 * then late events of an ended room, and the rest is logged as unhandled. A new event type
 * therefore needs a handler, or an empty one, in each state where it is expected. In IN_ROOM the
 * empty `onJoinRoom` keeps a second join from replacing the running room.
 */
export const userRoomMachine = userRoomSetup.createMachine({
  id: "userRoomMachineV3",
  // The input is the whole first context, so both child actors are absent at the start and the
  // lobby's guard lets the call-keep machine be spawned.
  context: ({ input }) => input,
  initial: "LOBBY",
  on: {
    // Ignored, because these may arrive just after the room or the search has ended.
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
