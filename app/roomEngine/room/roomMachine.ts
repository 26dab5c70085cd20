/** The machine of one room, from the incoming call or the entry to the end. */
import { ringTypeInRoom, ringTypeOutsideRoom } from "./roommates";
import { roomSetup } from "./roomSetup";

const gameRows = roomSetup.createStateConfig({
  on: {
    onGameUpdated: [
      { guard: "isNoGameNews" },
      { guard: "isGameChange", actions: ["raiseGameChanged", "saveGameInfo"] },
      { guard: "isGameRestart", actions: ["raiseGameRestarted", "saveGameInfo"] },
      { actions: "saveGameInfo" },
    ],
    onGameChanged: { actions: "notifyExternalGameChanged" },
    onGameRestarted: { actions: "notifyExternalGameRestarted" },
  },
}).on;

const spawnOutsideRoom = {
  type: "spawnRoommateMachine",
  params: { ringTypeOf: ringTypeOutsideRoom },
} as const;
const spawnInRoom = { type: "spawnRoommateMachine", params: { ringTypeOf: ringTypeInRoom } } as const;

/** Roommates are added while the user answers or the microphone opens, but their links are only started later. */
const arrivalRows = (notify: "notifyRoommateCountChanged" | "notifyRoommateCountChangedBeforeAccept") =>
  roomSetup.createStateConfig({
    on: {
      onRoommateAdded: [
        { guard: "userInRoom", actions: "logIgnoredEvent" },
        { guard: "isForCurrentRoom", actions: [spawnOutsideRoom, notify] },
        { actions: "logIncorrectRoom" },
      ],
      onRoommateReadyToConnect: [
        { guard: "userInRoom", actions: "sendRoommateUpdatedConnectionInfo" },
        { guard: "isForCurrentRoom", actions: [spawnOutsideRoom, notify] },
        { actions: "logIncorrectRoom" },
      ],
    },
  }).on;

const accepting = roomSetup.createStateConfig({
  initial: "CHECK_CALLING_STATUS",
  onDone: "GETTING_AUDIO",
  on: {
    ...gameRows,
    ...arrivalRows("notifyRoommateCountChangedBeforeAccept"),
    onRoommateLeft: { actions: "notifyRoommateCountChangedBeforeAccept" },
  },
  states: {
    CHECK_CALLING_STATUS: {
      always: [{ guard: "isStartedFromCall", target: "FRIEND_CALLING" }, { target: "NOT_INCOMING_CALL" }],
    },
    FRIEND_CALLING: {
      on: {
        onAcceptedJoinRoomRequest: "CALL_ACCEPTED",
        onRejectedJoinRoomRequest: { actions: "raiseLeaveRoom" },
        // The user was not in the room yet, so this is an ordinary leave and not reported as unexpected.
        onUnexpectedRoomEnd: [
          { guard: "isForCurrentRoom", actions: "raiseLeaveRoom" },
          { actions: "logIncorrectRoom" },
        ],
      },
    },
    NOT_INCOMING_CALL: { type: "final" },
    CALL_ACCEPTED: { type: "final" },
  },
});

const gettingAudio = roomSetup.createStateConfig({
  initial: "IN_PROCESS",
  onDone: "IN_ROOM",
  on: { ...gameRows, ...arrivalRows("notifyRoommateCountChanged") },
  states: {
    IN_PROCESS: {
      invoke: {
        id: "prepareDeviceAudio",
        src: "prepareDeviceAudio",
        input: ({ context }) => context.webRTCController,
        onDone: "AUDIO_READY",
        onError: "#ENDED_UNEXPECTEDLY",
      },
    },
    AUDIO_READY: { type: "final" },
  },
});

const inRoom = roomSetup.createStateConfig({
  entry: ["notifyParentInRoom", "connectReadyPeers"],
  on: {
    ...gameRows,
    onLockStatusChange: [
      {
        guard: "isLockStatusChange",
        actions: ["saveLockStatus", "notifyCallKeepLockStatusChange", "notifyExternalLockStatusChange"],
      },
      {},
    ],
    onRoommateAdded: [
      { guard: "userInRoom", actions: "logIgnoredEvent" },
      { guard: "isForCurrentRoom", actions: [spawnInRoom, "notifyRoommateCountChanged"] },
      { actions: "logIncorrectRoom" },
    ],
    onRoommateReadyToConnect: [
      { guard: "userAlreadyInitialized", actions: "sendRoommateUpdatedConnectionInfo" },
      { guard: "userInRoom", actions: "startConnectingRoommate" },
      {
        guard: "isForCurrentRoom",
        actions: [
          spawnInRoom,
          "startConnectingRoommate",
          "notifyRoommateCountChanged",
          "notifyExternalRoommateJoining",
        ],
      },
      { actions: "logIncorrectRoom" },
    ],
    onRequestNewConnection: [
      { guard: "isSocketConnected", actions: "startConnectingRoommate" },
      { actions: "requestNewConnection" },
    ],
  },
});

export const roomMachine = roomSetup.createMachine({
  id: "roomMachineV7",
  context: ({ input }) => ({ ...input, roommates: {}, monitors: {}, connectingMonitors: {} }),
  initial: "ACCEPTING",
  on: {
    onAcceptedJoinRoomRequest: { actions: "logIgnoredEvent" },
    onLeaveRoom: { target: ".LEFT_ROOM", actions: "disconnectFromAllPeers" },
    onLockStatusChange: { actions: ["saveLockStatus", "passOnLockStatus"] },
    onReconnecting: [
      { guard: "userInRoom", actions: "sendReconnectingToRoommate" },
      { guard: "isForCurrentRoom", actions: "logIgnoredEvent" },
      { actions: "logIncorrectRoom" },
    ],
    onRoommatePlayerIdUpdate: { guard: "userInRoom", actions: "sendPlayerIdUpdateToPeerConnection" },
    onRoommateLeave: [
      { guard: "userInRoom", actions: "disconnectFromPeer" },
      { guard: "isForCurrentRoom" },
      { actions: "logIncorrectRoom" },
    ],
    onRoommateLeft: { actions: "notifyRoommateCountChanged" },
    onRoommateSetMute: { actions: "forwardToRoommate" },
    onSetMute: [
      { guard: "isMuteChange", actions: ["saveMutedChange", "forwardToAllRoommates"] },
      { actions: "logIgnoredEvent" },
    ],
    onSignalingDataReceived: [
      { guard: "isValidIceCandidateMessage", actions: "sendIceInfoToPeerConnection" },
      { guard: "isValidOfferMessage", actions: "sendOfferToPeerConnection" },
      { guard: "isValidAnswerMessage", actions: "sendAnswerToPeerConnection" },
      { actions: "logUnexpectedEvent" },
    ],
    onRoomSocketConnected: { actions: "requestNewConnectionsForAllRoommates" },
    onRoomSocketReconnecting: {
      actions: [
        "sendReconnectingToAllRoommates",
        "notifyRoomSocketReconnecting",
        "logRoomSocketReconnecting",
      ],
    },
    onUnexpectedRoomEnd: [
      { guard: "isForCurrentRoom", target: ".ENDED_UNEXPECTEDLY", actions: "disconnectFromAllPeers" },
      { actions: "logIncorrectRoom" },
    ],
    onSendSignalingMessage: { actions: "sendSignalingMessage" },
    onConnectingEvent: { actions: "updateConnectingMonitor" },
    "*": { guard: "shouldLogUnhandledEvent", actions: "logUnhandledEvent" },
  },
  states: {
    ACCEPTING: accepting,
    GETTING_AUDIO: gettingAudio,
    IN_ROOM: inRoom,
    LEFT_ROOM: {
      type: "final",
      entry: [
        "notifyExternalEndRoom",
        "notifyParentRoomEnded",
        "closeRoomSocket",
        "releaseAudioService",
        "stopConnectingMonitors",
      ],
    },
    ENDED_UNEXPECTEDLY: {
      id: "ENDED_UNEXPECTEDLY",
      type: "final",
      entry: [
        "notifyExternalUnexpectedRoomEnd",
        "notifyParentRoomEnded",
        "closeRoomSocket",
        "releaseAudioService",
        "logUnexpectedEvent",
        "stopConnectingMonitors",
      ],
    },
  },
});
