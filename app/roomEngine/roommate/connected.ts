/** The link is connected. If it has no sound, it is renewed. */
import { roommateSetup } from "./roommateSetup";

/**
 * A single sample without sound is not yet a failure. If 120 packets were sent at the last sample
 * and still 120 now, `judgeAudio` gives `onNoOutgoingAudioDetected` and the link is checked. If
 * the next sample shows growth in both directions, it is healthy again; if it is still 120, the
 * connection is closed and a new one requested.
 */
const healthy = roommateSetup.createStateConfig({
  on: {
    onWebRTCDisconnected: { target: "ICE_DISCONNECTED_RECOVERING", actions: "logReconnectionTriggered" },
    onNoIncomingAudioDetected: "CHECKING_AUDIO",
    onNoOutgoingAudioDetected: "CHECKING_AUDIO",
  },
});

/** The sound may begin a moment after the link, so only a second sample without sound counts. */
const checkingAudio = roommateSetup.createStateConfig({
  on: {
    onAudioDetected: "HEALTHY",
    onNoIncomingAudioDetected: {
      target: "#READY_TO_CONNECT",
      actions: ["notifyRoommateReconnecting", "logReconnectionTriggered", "restartIce"],
    },
    onNoOutgoingAudioDetected: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: [
        "notifyRoommateReconnecting",
        "closeConnection",
        "requestNewConnection",
        "logReconnectionTriggered",
      ],
    },
  },
});

/** WebRTC may reconnect by itself. */
const iceDisconnectedRecovering = roommateSetup.createStateConfig({
  on: {
    onNoIncomingAudioDetected: {
      target: "#READY_TO_CONNECT",
      actions: ["notifyRoommateReconnecting", "restartIce", "logNoAudio"],
    },
    onNoOutgoingAudioDetected: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["notifyRoommateReconnecting", "closeConnection", "requestNewConnection", "logNoAudio"],
    },
  },
});

/**
 * Entry also counts the attempt, which lets `getTopLevelConnectionStatus` tell a lost link from a
 * first one. `onWebRTCConnected` goes to `HEALTHY` without leaving this state, so the entry
 * actions do not run again. `HEALTHY` handles a disconnect itself; in the other two states it is
 * only logged here. The empty `onAudioDetected` keeps the event from outer states. On
 * `onReconnecting` the link is closed without requesting a new one, unlike when outgoing sound is
 * missing.
 */
export const connected = roommateSetup.createStateConfig({
  id: "CONNECTED",
  initial: "HEALTHY",
  entry: [
    "notifyRoommateConnected",
    "incrementReconnectingAttempts",
    "logConnected",
    "sendParentConnectingEvent",
  ],
  on: {
    onWebRTCConnected: ".HEALTHY",
    onWebRTCDisconnected: { actions: "logReconnectionTriggered" },
    onWebRTCFailed: {
      target: "READY_TO_CONNECT",
      actions: ["notifyRoommateReconnecting", "restartIce", "logError"],
    },
    onAudioDetected: {},
    onAnswerReceived: [
      {
        guard: "isNotForLocalOffer",
        target: "READY_TO_CONNECT",
        actions: ["notifyRoommateReconnecting", "restartIce", "logError"],
      },
      // The link had reconnected by itself before the answer came.
      { guard: "isAnswerAwaited", actions: "applyAnswer" },
      { actions: "logAnswerIgnored" },
    ],
    onOfferReceived: { target: "#SENDING_ANSWER", actions: ["restartIce", "logError"] },
    onNegotiationNeeded: "OFFERING",
    onIceCandidateFromSignaling: { actions: "addIceCandidate" },
    onReconnecting: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["notifyRoommateReconnecting", "closeConnection", "logError"],
    },
  },
  states: {
    HEALTHY: healthy,
    CHECKING_AUDIO: checkingAudio,
    ICE_DISCONNECTED_RECOVERING: iceDisconnectedRecovering,
  },
});
