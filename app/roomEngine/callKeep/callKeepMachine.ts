/** Shows the user's calls and rooms as calls of the phone, and keeps that display up to date. */
import { asks, callKeepSetup } from "./callKeepSetup";
import { friendRoom } from "./friendRoom";
import { matching } from "./matching";

/** While the display is starting or closing, the latest new call waits, unless it ends before its turn. */
const waiting = callKeepSetup.createStateConfig({
  on: {
    onIncomingCall: { actions: "savePendingEvent" },
    onJoinRoom: { actions: "savePendingEvent" },
    onStartMatching: { actions: "savePendingEvent" },
    onRoomEnded: { actions: "clearPendingEvent" },
    onCancelMatching: { actions: "clearPendingEvent" },
    onMatchNotFound: { actions: "clearPendingEvent" },
    onMatchingError: { actions: "clearPendingEvent" },
  },
}).on;

const ready = callKeepSetup.createStateConfig({
  always: { guard: "hasPendingEvent", actions: ["redeliverPendingEvent", "clearPendingEvent"] },
  on: {
    onIncomingCall: {
      target: "INCOMING_CALL",
      actions: ["saveCallKeepInfo", "saveDisplayName", "saveIsSoloRoom"],
    },
    onJoinRoom: {
      target: "FRIEND_ROOM",
      actions: ["saveCallKeepInfo", "saveDisplayName", "saveIsSoloRoom", "saveStartTimerAt"],
    },
    onStartMatching: {
      target: "MATCHING",
      actions: ["saveCallKeepInfo", "saveDisplayName", "saveStartTimerAt"],
    },
    onRoomEnded: {},
  },
});

const incomingCall = callKeepSetup.createStateConfig({
  initial: "STARTING_CALL_KEEP",
  on: {
    onAcceptedJoinRoomRequest: {
      target: ".READY_TO_JOIN_ROOM",
      actions: ["updateDisplayAnswerIncomingCall", "saveStartTimerAt"],
    },
    onRoomJoinComplete: { target: "FRIEND_ROOM", actions: "saveStartTimerAt" },
    onRoomEnded: "STOPPING",
    onRoommateChange: { actions: "saveIsSoloRoom" },
  },
  states: {
    STARTING_CALL_KEEP: {
      invoke: {
        ...asks((controller, { context: { callKeepInfo, callKeepDisplayName } }) =>
          controller.displayIncomingCall(callKeepInfo!, callKeepDisplayName!),
        ),
        onDone: "WAITING_FOR_USER",
      },
    },
    WAITING_FOR_USER: {},
    READY_TO_JOIN_ROOM: { on: { onAcceptedJoinRoomRequest: {} } },
  },
});

export const callKeepMachine = callKeepSetup.createMachine({
  id: "callKeepMachineV1",
  context: ({ input }) => ({ ...input, isAlone: true, inSoloRoom: true, stayInRoomAlone: false }),
  initial: "INITIALIZING",
  on: {
    onAppStateChange: {},
    "*": { guard: "shouldLogUnhandledEvent", actions: "logUnhandledEvent" },
  },
  states: {
    INITIALIZING: {
      invoke: { ...asks((controller) => controller.initialize()), onDone: "READY" },
      on: waiting,
    },
    READY: ready,
    INCOMING_CALL: incomingCall,
    MATCHING: matching,
    FRIEND_ROOM: friendRoom,
    STOPPING: {
      invoke: {
        ...asks((controller, { context }) => controller.stopCallKeepDisplay(context.callKeepInfo!)),
        onDone: { target: "READY", actions: "resetRoomInfo" },
      },
      on: waiting,
    },
  },
});
