/** Offers a link to the roommate. Both sides do this; if two offers cross, the leader's is used. */
import { assertEvent } from "xstate";
import { GIVEN_UP_AFTER, POSSIBLY_STUCK_AFTER } from "./linkWaits";
import { connectionOf, roommateSetup } from "./roommateSetup";
import { waitToConnect } from "./waitToConnect";

/**
 * The offer id changes before the offer is made, so that replies to an earlier offer can be told
 * apart. If the roommate's offer arrives meanwhile, the leader ignores it and carries on, while
 * the other side drops its own and answers. Candidates are ignored because the roommate cannot
 * have answered this offer yet.
 */
const makingOffer = roommateSetup.createStateConfig({
  entry: ["sendParentConnectingEvent", "clearIncomingIceCandidates", "incrementLocalOfferId"],
  invoke: {
    id: "offering",
    src: "createOffer",
    input: ({ context }) => ({
      connection: connectionOf(context),
      isLeader: context.connectionInfo?.isLeader,
    }),
    onDone: {
      target: "WAITING_FOR_ANSWER",
      actions: { type: "sendOffer", params: ({ event }) => event.output },
    },
    onError: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["closeConnection", "requestNewConnection", "logError"],
    },
  },
  on: {
    onOfferReceived: [
      { guard: "isLeader", actions: "logOfferIgnored" },
      { target: "#SENDING_ANSWER", actions: "logRenegotiating" },
    ],
    onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" },
    onIceCandidateFromSignaling: { actions: "logIceCandidateIgnored" },
  },
});

/**
 * If offers cross here, the leader sends its own again and the other side gives way. After 3000 ms
 * without an answer the state becomes `POSSIBLY_STUCK`, and after another 5000 ms, 8000 ms in all,
 * the hang is logged. `onNegotiationNeeded` is ignored at first, but once possibly stuck it starts
 * a new offer.
 */
const waitingForAnswer = roommateSetup.createStateConfig({
  entry: "notifyOfferSent",
  initial: "WAITING",
  on: {
    onAnswerReceived: [
      { guard: "isNotForLocalOffer", actions: "logAnswerIgnored" },
      { target: "RECEIVING_ANSWER" },
    ],
    onOfferReceived: [
      { guard: "isLeaderSignaling", actions: ["resendOffer", "logOfferIgnored"] },
      { target: "#SENDING_ANSWER", actions: ["logRenegotiating", "restartIce"] },
    ],
    onWebRTCDisconnected: { target: "MAKING_OFFER", actions: ["logError", "restartIce"] },
    onIceCandidateFromSignaling: { actions: "logIceCandidateIgnored" },
  },
  states: {
    WAITING: {
      entry: "sendParentConnectingEvent",
      on: { onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" } },
      after: { [POSSIBLY_STUCK_AFTER]: "POSSIBLY_STUCK" },
    },
    POSSIBLY_STUCK: {
      entry: "sendParentConnectingEvent",
      on: {
        onAudioDetected: {
          target: "#WAITING_FOR_CONNECTION_INFO",
          actions: ["closeConnection", "requestNewConnection", "logUnexpectedAudio"],
        },
        onNegotiationNeeded: "#OFFERING",
      },
      after: {
        [GIVEN_UP_AFTER]: {
          actions: {
            type: "logPossibleConnectingHang",
            params: { category: "UNKNOWN_EVENT", err: "Possibly stuck waiting for answer" },
          },
        },
      },
    },
  },
});

/**
 * A second answer to the same offer is only logged, so the running `receiveAnswer` is not started
 * again. Candidates may overtake it: they are saved until the remote description is set, then
 * taken in when it is done and cleared.
 */
const receivingAnswer = roommateSetup.createStateConfig({
  entry: ["sendParentConnectingEvent", "clearIncomingIceCandidates"],
  invoke: {
    id: "receivingAnswer",
    src: "receiveAnswer",
    // The answer is read from the event, not from the context, so this state can be entered only
    // through `onAnswerReceived`.
    input: ({ context, event }) => {
      assertEvent(event, "onAnswerReceived");
      return { connection: connectionOf(context), answer: event.answer };
    },
    onDone: {
      target: "WAITING_TO_CONNECT",
      actions: ["receiveIncomingIceCandidates", "clearIncomingIceCandidates"],
    },
    onError: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["closeConnection", "requestNewConnection", "logError"],
    },
  },
  on: {
    onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" },
    onOfferReceived: { target: "#SENDING_ANSWER", actions: ["restartIce", "logRenegotiating"] },
    onAnswerReceived: [
      { guard: "isNotForLocalOffer", actions: "logAnswerIgnored" },
      { actions: "logRenegotiating" },
    ],
    onIceCandidateFromSignaling: [
      { guard: "isNotForLocalOffer", actions: "logIceCandidateIgnored" },
      { guard: "hasRemoteDescription", actions: "addIceCandidate" },
      { actions: "saveIceCandidate" },
    ],
  },
});

/**
 * The spread is shallow: this `on` replaces one that `waitToConnect` may return and is not merged
 * with it. Candidates need no saving here, because the answer has already been applied.
 */
const waitingToConnect = roommateSetup.createStateConfig({
  ...waitToConnect("sending offer and receiving answer"),
  on: {
    onAnswerReceived: [
      { guard: "isNotForLocalOffer", actions: "logAnswerIgnored" },
      { actions: "logRenegotiating" },
    ],
    onOfferReceived: { target: "#SENDING_ANSWER", actions: ["restartIce", "logRenegotiating"] },
    onIceCandidateFromSignaling: [
      { guard: "isNotForLocalOffer", actions: "logIceCandidateIgnored" },
      { actions: "addIceCandidate" },
    ],
  },
});

/**
 * The normal path runs through the states in the order listed. If making the offer or applying the
 * answer fails, the connection is closed and a new one requested. There are no handlers at this
 * level, so an event that the inner states do not take goes on to the states outside.
 */
export const offering = roommateSetup.createStateConfig({
  id: "OFFERING",
  initial: "MAKING_OFFER",
  states: {
    MAKING_OFFER: makingOffer,
    WAITING_FOR_ANSWER: waitingForAnswer,
    RECEIVING_ANSWER: receivingAnswer,
    WAITING_TO_CONNECT: waitingToConnect,
  },
});
