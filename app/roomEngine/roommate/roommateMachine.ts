/** The machine of one roommate, which makes, watches and renews the link to them. */
import { answering } from "./answering";
import { creatingConnection, waitingForConnectionInfo } from "./beforeConnection";
import { connected } from "./connected";
import { NEXT_AUDIO_CHECK } from "./linkWaits";
import { offering } from "./offering";
import { connectionOf, roommateSetup } from "./roommateSetup";
import { giveLinkUp } from "./waitToConnect";

/**
 * Samples the link's packet counts for as long as the session lasts, whatever the CONNECTION
 * region does. `checkConnection` must come before `saveStats`: it compares the new sample with the
 * saved one, and would otherwise compare the sample with itself. A failed sample is logged and
 * leaves the saved counts alone, so the next one is compared over a longer time.
 */
const audioMonitor = roommateSetup.createStateConfig({
  initial: "GATHER_STATS",
  states: {
    GATHER_STATS: {
      invoke: {
        id: "gatherAudioStats",
        src: "gatherAudioStats",
        // Throws without a link, so the session may be entered only after the link has been saved.
        input: ({ context }) => connectionOf(context),
        onDone: {
          target: "SLEEP",
          actions: [
            { type: "checkConnection", params: ({ event }) => event.output },
            { type: "saveStats", params: ({ event }) => event.output },
          ],
        },
        onError: { target: "SLEEP", actions: "logStatsError" },
      },
    },
    SLEEP: { after: { [NEXT_AUDIO_CHECK]: "GATHER_STATS" } },
  },
});

/**
 * Each session picks its first state from `shouldStartMuted`, and each change is saved there, so a
 * new link continues with the latest choice. Asking for the state it is already in matches no
 * guard here and falls to the root, which saves the same value.
 */
const mute = roommateSetup.createStateConfig({
  initial: "TRANSIENT_INITIAL_MUTE_SWITCH",
  states: {
    TRANSIENT_INITIAL_MUTE_SWITCH: {
      always: [{ guard: "shouldStartMuted", target: "MUTED" }, { target: "UNMUTED" }],
    },
    MUTED: {
      entry: "mute",
      on: { onSetMute: { guard: "asksToUnmute", target: "UNMUTED", actions: "saveShouldStartMuted" } },
    },
    UNMUTED: {
      entry: "unmute",
      on: { onSetMute: { guard: "asksToMute", target: "MUTED", actions: "saveShouldStartMuted" } },
    },
  },
});

/**
 * These handlers apply when the active child state does not handle the event itself. The two empty
 * ones swallow reports of missing sound, which is normal before a link is up, and keep them from
 * the root's log of unhandled events. A failed link is replaced by asking the room for a new one;
 * `onReconnecting` asks for nothing and just waits.
 */
const connection = roommateSetup.createStateConfig({
  initial: "READY_TO_CONNECT",
  on: {
    onAddIceCandidateFailed: { actions: "logAddIceCandidateFailed" },
    onWebRTCConnected: ".CONNECTED",
    onAudioDetected: { actions: "logUnexpectedAudio" },
    onNoOutgoingAudioDetected: {},
    onNoIncomingAudioDetected: {},
    onWebRTCDisconnected: { actions: "logError" },
    onWebRTCFailed: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["closeConnection", "requestNewConnection", "logError"],
    },
    onUpdateConnectionInfo: [
      {
        guard: "isNewConnectionId",
        target: "#WAITING_FOR_CONNECTION_INFO",
        actions: ["closeConnection", "saveConnectionInfo"],
      },
      { actions: "savePlayerId" },
    ],
    onReconnecting: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["closeConnection", "logError"],
    },
  },
  states: {
    READY_TO_CONNECT: {
      id: "READY_TO_CONNECT",
      entry: "sendParentConnectingEvent",
      on: {
        onOfferReceived: "#SENDING_ANSWER",
        onNegotiationNeeded: "OFFERING",
        onAnswerReceived: { guard: "isAnswerAwaited", actions: "applyAnswer" },
        onIceCandidateFromSignaling: { actions: "logIceCandidateIgnored" },
      },
      // WebRTC asks for a negotiation at once or not at all.
      after: {
        givenUpAfter: giveLinkUp("Nothing asks for a negotiation. Creating new connection"),
      },
    },
    OFFERING: offering,
    ANSWERING: answering,
    CONNECTED: connected,
  },
});

/**
 * Leaving VOICE_CHAT_SESSION stops its three regions together, so sampling and muting end with the
 * link and start afresh with the next. The three final states close the link and accept no further
 * events.
 */
export const roommateMachine = roommateSetup.createMachine({
  id: "roommateMachineV12",
  // This context outlives the single link, which is why offer numbers, attempts and the mute
  // choice carry over. The link, its info and the offer numbers are absent until events bring
  // them.
  context: ({ input }) => ({
    ...input,
    reconnectingAttempts: 0,
    linksGivenUp: 0,
    roommateMuted: false,
    lastTransportStats: { packetsReceived: 0, packetsSent: 0 },
    incomingIceCandidates: [],
  }),
  initial: "WAITING_FOR_CONNECTION_INFO",
  on: {
    onIceCandidateFromWebRTC: { actions: "sendIceCandidate" },
    onIceConnectionFailed: { actions: "logIceConnectionFailed" },
    onPeerEnded: ".PEER_ENDED",
    onUserEnded: ".USER_ENDED",
    onRoommateSetMute: { actions: "saveRoommateMuted" },
    onSetMute: { actions: "saveShouldStartMuted" },
    onUpdateGamePlayerId: { actions: "savePlayerId" },
    "*": { guard: "shouldLogUnhandledEvent", actions: "logUnhandledEvent" },
  },
  states: {
    WAITING_FOR_CONNECTION_INFO: waitingForConnectionInfo,
    CREATING_CONNECTION: creatingConnection,
    VOICE_CHAT_SESSION: {
      type: "parallel",
      states: { AUDIO_MONITOR: audioMonitor, MUTE: mute, CONNECTION: connection },
    },
    CONNECTION_FAILED: { type: "final", entry: ["sendParentConnectingEvent", "closeConnection"] },
    USER_ENDED: { type: "final", entry: ["sendParentConnectingEvent", "closeConnection"] },
    PEER_ENDED: {
      type: "final",
      entry: [
        "sendParentConnectingEvent",
        "closeConnection",
        "notifyRoommateLeftRoom",
        "sendParentUserLeftRoom",
      ],
    },
  },
});
