/** The display of a room of friends. A user who is left alone is asked to stay, or else the room ends. */
import { not } from "xstate";
import { callKeepSetup, shows, showsMute, waitsForMicrophone } from "./callKeepSetup";

const GRACE_PERIOD = 30_000;
const TIME_TO_STAY = 60_000;

const aloneInRoom = callKeepSetup.createStateConfig({
  initial: "UPDATING_CALL_KEEP",
  onDone: { target: "ROOM_ENDED", actions: "endRoomFromTimeout" },
  // Opening the app or muting does not count as an answer.
  on: { onAppStateChange: {}, onSetMute: {} },
  states: {
    UPDATING_CALL_KEEP: {
      invoke: { ...shows("updateDisplayPromptRoomEnding"), onDone: "WAITING_FOR_USER_OR_TIMEOUT" },
    },
    WAITING_FOR_USER_OR_TIMEOUT: {
      entry: "saveStartEndRoomTimerAt",
      exit: "clearStartEndRoomTimerAt",
      after: { [TIME_TO_STAY]: "TIMER_EXPIRED" },
    },
    TIMER_EXPIRED: { type: "final" },
  },
});

const inRoom = callKeepSetup.createStateConfig({
  initial: "READY",
  onDone: "DONE",
  on: {
    onSetMute: ".UPDATING_CALL_KEEP_MUTE",
    onRoommateChange: [
      { guard: "shouldPromptAloneInRoom", target: ".UPDATE_ALONE_IN_ROOM" },
      { target: ".UPDATE_CALL_KEEP_ROOMMATES", actions: "saveIsSoloRoom" },
    ],
    onDoStayAloneInRoom: { target: ".UPDATE_CALL_KEEP_ROOMMATES", actions: "saveDoStayAloneInRoom" },
    // A user who unlocks the room waits for others, so they want to stay.
    onRoomLockStatusChange: {
      guard: "isUnlocked",
      target: ".UPDATE_CALL_KEEP_ROOMMATES",
      actions: "saveDoStayAloneInRoom",
    },
    onAppStateChange: { guard: "shouldPromptAloneInRoom", target: ".BACKROUND_SOLO_ROOM_GRACE_PERIOD" },
  },
  states: {
    READY: {},
    // Starts again with every change, so that the button is never out of date.
    UPDATING_CALL_KEEP_MUTE: { invoke: { ...showsMute, onDone: "READY" } },
    UPDATE_CALL_KEEP_ROOMMATES: {
      invoke: { ...shows("updateDisplayInRoom"), onDone: "READY" },
      // These events must not start the running task again.
      on: {
        onRoommateChange: { guard: not("shouldPromptAloneInRoom"), actions: "saveIsSoloRoom" },
        onDoStayAloneInRoom: { actions: "saveDoStayAloneInRoom" },
        onRoomLockStatusChange: { actions: "saveDoStayAloneInRoom" },
      },
    },
    UPDATE_ALONE_IN_ROOM: aloneInRoom,
    BACKROUND_SOLO_ROOM_GRACE_PERIOD: {
      after: { [GRACE_PERIOD]: "UPDATE_ALONE_IN_ROOM" },
      on: {
        onAppStateChange: [{ guard: "isInForeground", target: "READY" }, {}],
        onSetMute: ".UPDATING_CALL_KEEP_MUTE",
      },
      initial: "WAITING",
      states: {
        WAITING: {},
        UPDATING_CALL_KEEP_MUTE: { invoke: { ...showsMute, onDone: "WAITING" } },
      },
    },
    ROOM_ENDED: { type: "final" },
  },
});

export const friendRoom = callKeepSetup.createStateConfig({
  initial: "WAITING_FOR_MICROPHONE",
  onDone: "STOPPING",
  on: {
    onRoomEnded: ".DONE",
    onRoommateChange: { actions: "saveIsSoloRoom" },
    onRoomLockStatusChange: { actions: "saveDoStayAloneInRoom" },
    onRoomJoinComplete: {},
    onAcceptedJoinRoomRequest: {},
  },
  states: {
    WAITING_FOR_MICROPHONE: {
      invoke: {
        ...waitsForMicrophone("inRoom", ({ messages, inSoloRoom }) =>
          inSoloRoom ? messages.inRoom : messages.waitingForMicrophoneInRoom,
        ),
        onDone: "JOINING_ROOM",
      },
      on: {
        onAppStateChange: { actions: ["saveDisplayName", "saveIsSoloRoom", "forwardToMicrophoneMachine"] },
      },
      // During this time, the phone was asking the user to open the app.
      after: {
        [GRACE_PERIOD + TIME_TO_STAY]: [
          { guard: "isAloneUnseen", target: "DONE", actions: "endRoomFromTimeout" },
          { target: "WAITING_FOR_MICROPHONE", reenter: true },
        ],
      },
    },
    JOINING_ROOM: {
      invoke: {
        ...shows("displayInFriendRoom"),
        onDone: [
          { guard: "isLeftAlone", target: "IN_ROOM.UPDATE_ALONE_IN_ROOM" },
          { guard: "isAloneUnseen", target: "IN_ROOM.BACKROUND_SOLO_ROOM_GRACE_PERIOD" },
          { target: "IN_ROOM" },
        ],
      },
    },
    IN_ROOM: inRoom,
    DONE: { type: "final" },
  },
});
