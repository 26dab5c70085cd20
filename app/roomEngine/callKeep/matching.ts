/** The display of a quick match: first the search, then the room. */
import { callKeepSetup, shows, showsMute, waitsForMicrophone } from "./callKeepSetup";

export const matching = callKeepSetup.createStateConfig({
  initial: "MATCHING_WAITING_FOR_MICROPHONE",
  onDone: "STOPPING",
  on: {
    onCancelMatching: ".DONE",
    onMatchNotFound: ".DONE",
    onMatchingError: ".DONE",
    onRoomEnded: ".DONE",
    // Ignored, because a match always has exactly one roommate.
    onRoommateChange: {},
  },
  states: {
    MATCHING_WAITING_FOR_MICROPHONE: {
      invoke: {
        ...waitsForMicrophone("matching", ({ messages }) => messages.waitingForMicrophoneMatching),
        onDone: "UPDATING_CALL_KEEP",
      },
      on: {
        onAppStateChange: { actions: "forwardToMicrophoneMachine" },
        onJoinRoom: { target: "MATCHED_WAITING_FOR_MICROPHONE", actions: "saveStartTimerAt" },
      },
    },
    UPDATING_CALL_KEEP: {
      invoke: { ...shows("displayMatching"), onDone: "WAITING_FOR_MATCH" },
      on: { onJoinRoom: { target: "MATCHED_UPDATING_CALL_KEEP", actions: "saveStartTimerAt" } },
    },
    WAITING_FOR_MATCH: {
      on: { onJoinRoom: { target: "MATCHED_WAITING_FOR_MICROPHONE", actions: "saveStartTimerAt" } },
    },
    MATCHED_WAITING_FOR_MICROPHONE: {
      invoke: {
        ...waitsForMicrophone("inRoom", ({ messages }) => messages.waitingForMicrophoneInRoom),
        onDone: "MATCHED_UPDATING_CALL_KEEP",
      },
      on: { onAppStateChange: { actions: "forwardToMicrophoneMachine" }, onRoomJoinComplete: {} },
    },
    MATCHED_UPDATING_CALL_KEEP: {
      invoke: { ...shows("updateDisplayInMatchingRoom"), onDone: "IN_ROOM" },
      on: { onRoomJoinComplete: {} },
    },
    IN_ROOM: {
      initial: "READY",
      on: { onSetMute: ".UPDATING_CALL_KEEP_MUTE", onRoomJoinComplete: {} },
      states: {
        READY: {},
        UPDATING_CALL_KEEP_MUTE: { invoke: { ...showsMute, onDone: "READY" } },
      },
    },
    DONE: { type: "final" },
  },
});
