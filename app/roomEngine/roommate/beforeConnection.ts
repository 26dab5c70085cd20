/** Keeps what the roommate sends until there is a link. */
import { assertEvent } from "xstate";
import { roommateSetup } from "./roommateSetup";

/**
 * Only the `on` part is used, spread into the two states below. Saved candidates belong to the
 * saved offer, so a different offer clears them before it is stored, while a duplicate leaves both
 * as they are.
 */
const keepForLater = roommateSetup.createStateConfig({
  on: {
    onOfferReceived: [
      { guard: "isDuplicateOffer", actions: "logOfferIgnored" },
      { actions: ["clearIncomingIceCandidates", "saveIncomingOffer"] },
    ],
    onIceCandidateFromSignaling: [
      { guard: "isForSavedIncomingOffer", actions: "saveIceCandidate" },
      { actions: "logIceCandidateIgnored" },
    ],
    onUpdateConnectionInfo: { actions: "saveConnectionInfo" },
  },
});

/**
 * The empty `onReconnecting` is deliberate in effect: it takes the event without doing anything,
 * so that no outer state handles it.
 */
export const waitingForConnectionInfo = roommateSetup.createStateConfig({
  id: "WAITING_FOR_CONNECTION_INFO",
  entry: "sendParentConnectingEvent",
  on: {
    ...keepForLater.on,
    onInitialize: { target: "CREATING_CONNECTION", actions: "saveConnectionInfo" },
    onReconnecting: {},
  },
});

/**
 * An offer kept while the link was being created decides the way on: with one the roommate is
 * answered at once, without one the voice chat session starts in its initial state.
 */
export const creatingConnection = roommateSetup.createStateConfig({
  entry: "sendParentConnectingEvent",
  invoke: {
    id: "creatingWebRTCConnection",
    src: "createConnection",
    // The state must be entered through `onInitialize`, since only that event carries the input;
    // `assertEvent` throws on another one.
    input: ({ event }) => {
      assertEvent(event, "onInitialize");
      return event.createConnection;
    },
    onDone: [
      {
        guard: "hasIncomingOffer",
        target: "#SENDING_ANSWER_FOR_SAVED_OFFER",
        actions: [{ type: "saveWebRTCConnection", params: ({ event }) => event.output }, "startConnecting"],
      },
      {
        target: "VOICE_CHAT_SESSION",
        actions: [{ type: "saveWebRTCConnection", params: ({ event }) => event.output }, "startConnecting"],
      },
    ],
    onError: { target: "CONNECTION_FAILED", actions: "logCreateConnectionFailed" },
  },
  on: keepForLater.on,
});
