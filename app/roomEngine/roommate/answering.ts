/** Answers the roommate's offer for a link. */
import { connectionOf, roommateSetup } from "./roommateSetup";
import type { RoommateContext } from "./roommateTypes";
import { waitToConnect } from "./waitToConnect";

/**
 * Builds the input of `createAnswer` for both answering states. The offer must already be in the
 * context: `SENDING_ANSWER` saves it on entry, and the other state relies on one kept before the
 * link existed.
 */
const savedOffer = (context: RoommateContext) => {
  if (!context.incomingOffer) throw new Error("Incoming offer is missing");
  return { connection: connectionOf(context), offer: context.incomingOffer };
};

/**
 * Candidates left from an earlier offer are cleared before the new offer is saved. Those that
 * arrive while the answer is being made are handled by `answering`, which saves them until there
 * is a remote description. They are taken in once the answer is done, then cleared so that they
 * are not used twice.
 */
const sendingAnswer = roommateSetup.createStateConfig({
  id: "SENDING_ANSWER",
  entry: [
    "sendParentConnectingEvent",
    "clearIncomingIceCandidates",
    "saveIncomingOffer",
    "logCreatingAnswer",
  ],
  invoke: {
    id: "answering",
    src: "createAnswer",
    input: ({ context }) => savedOffer(context),
    onDone: {
      target: "WAITING_TO_CONNECT",
      actions: [
        "receiveIncomingIceCandidates",
        { type: "sendAnswer", params: ({ event }) => event.output },
        "clearIncomingIceCandidates",
      ],
    },
    onError: {
      target: "#WAITING_FOR_CONNECTION_INFO",
      actions: ["closeConnection", "requestNewConnection", "logError"],
    },
  },
  // The offer cannot be used for a later link, whether it was answered or not.
  exit: "clearIncomingOffer",
  on: {
    onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" },
    // The current answer is finished first.
    onOfferReceived: [
      { guard: "isNotForRemoteOffer", actions: ["restartIce", "logRenegotiating"] },
      { actions: "logOfferIgnored" },
    ],
  },
});

/**
 * Shares the input and both outcomes with `SENDING_ANSWER`, but its entry must not clear the
 * candidates, because they were kept together with the saved offer. An offer that is not a
 * duplicate is not handled here and falls through to `answering`, which may start over in
 * `SENDING_ANSWER`.
 */
const sendingAnswerForSavedOffer = roommateSetup.createStateConfig({
  id: "SENDING_ANSWER_FOR_SAVED_OFFER",
  entry: ["sendParentConnectingEvent", "logCreatingAnswerToSavedOffer"],
  invoke: { ...sendingAnswer.invoke, id: "answeringSavedOffer" },
  exit: "clearIncomingOffer",
  on: {
    onNegotiationNeeded: { actions: "logNegotiationNeededIgnored" },
    onOfferReceived: { guard: "isDuplicateOffer", actions: "logOfferIgnored" },
  },
});

/**
 * These handlers apply wherever the inner state does not take the event itself. The order for
 * candidates matters: those of another offer are dropped first, then a candidate is added if the
 * remote description is set, and otherwise saved.
 */
export const answering = roommateSetup.createStateConfig({
  initial: "SENDING_ANSWER",
  on: {
    onOfferReceived: [
      {
        guard: "isNotForRemoteOffer",
        target: ".SENDING_ANSWER",
        actions: ["restartIce", "logRenegotiating"],
      },
      { actions: "logOfferIgnored" },
    ],
    onAnswerReceived: { target: "READY_TO_CONNECT", actions: ["restartIce", "logError"] },
    onIceCandidateFromSignaling: [
      { guard: "isNotForRemoteOffer", actions: "logIceCandidateIgnored" },
      { guard: "hasRemoteDescription", actions: "addIceCandidate" },
      { actions: "saveIceCandidate" },
    ],
  },
  states: {
    SENDING_ANSWER: sendingAnswer,
    SENDING_ANSWER_FOR_SAVED_OFFER: sendingAnswerForSavedOffer,
    WAITING_TO_CONNECT: waitToConnect("sending answer"),
  },
});
