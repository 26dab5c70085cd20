/** Guards, actions and tasks of the roommate machine; its states begin in `roommateMachine.ts`. */
import { assertEvent, assign, fromPromise, raise, sendTo, setup } from "xstate";
import type { LogCategory } from "@/logging/logAnything";
import { wait } from "@/utils/wait";
import type { SessionDescription, TransportStats, WebRTCConnection } from "../dependencies/webRTCController";
import { judgeAudio } from "./audioVerdict";
import { givenUpAfter, HEAD_START } from "./linkWaits";
import type { RoommateContext, RoommateEvent, RoommateInput, RoommateReport } from "./roommateTypes";
import { answerMessage, candidateMessage, offerMessage } from "./signaling";

/**
 * A missing `isLeader` counts as not being the leader, so that side waits.
 */
type OfferInput = { connection: WebRTCConnection; isLeader?: boolean };
type Scope = { context: RoommateContext; event: RoommateEvent };

/**
 * For steps that make no sense without a link: it fails loudly instead of passing undefined on.
 * Code that may run before there is a link, such as `closeConnection` and `isLinkUp`, reads
 * `context.connection` itself.
 */
export const connectionOf = ({ connection }: RoommateContext): WebRTCConnection => {
  if (!connection) throw new Error("WebRTCConnection is not ready");
  return connection;
};

/**
 * Needed only by notices that name the link; it throws until connection info has been saved.
 */
const connectionIdOf = ({ connectionInfo }: RoommateContext): number => {
  if (!connectionInfo) throw new Error("Connection id is not ready");
  return connectionInfo.connectionId;
};

/**
 * Gives each entry the ids of the room, roommate and link. Before the first connection info the
 * link's id is undefined, and the `err` key is left out altogether when there is no error.
 */
const write = (context: RoommateContext, category: LogCategory, msg: string, event: unknown, err?: unknown) =>
  context.log({
    category,
    msg,
    roomId: context.roomId,
    roommateId: context.roommateId,
    connectionId: context.connectionInfo?.connectionId,
    event,
    ...(err !== undefined && { err }),
  });

/**
 * Builds an action with a fixed category and message. `errOf` runs when the action does, on the
 * event that triggered it.
 */
const logs =
  (category: LogCategory, msg: string, errOf?: (event: RoommateEvent) => unknown) =>
  ({ context, event }: Scope) =>
    write(context, category, msg, event, errOf?.(event));

/**
 * Logs a report on its way to the room and returns it unchanged, so it can stand inside a `sendTo`
 * expression. The triggering event goes into the log only.
 */
const sent = <Report extends RoommateReport>({ context, event }: Scope, msg: string, report: Report) => {
  write(context, "INFO", msg, { ...report, triggeredByEvent: event });
  return report;
};

const errorOf = (event: RoommateEvent) => ("error" in event ? event.error : undefined);
const offerIdOf = (event: RoommateEvent) => ("offerId" in event ? event.offerId : undefined);

/**
 * True only for a certain mismatch: 9 and 1 differ, but undefined and 1 do not count as different.
 * Messages without a number are therefore treated as belonging to the current offer.
 */
const bothKnownAndDiffer = (a?: number | null, b?: number | null) => a != null && b != null && a !== b;

/**
 * The state files refer to these entries by name. Actions with a second parameter get their value
 * from the `params` of the transition that runs them; the others read the event or the context.
 */
export const roommateSetup = setup({
  types: {} as { context: RoommateContext; events: RoommateEvent; input: RoommateInput },

  actors: {
    createConnection: fromPromise(({ input }: { input: () => Promise<WebRTCConnection> }) => input()),
    /** Crossing offers cost time, so the other side waits a moment for the leader's offer. */
    createOffer: fromPromise(async ({ input, signal }: { input: OfferInput; signal: AbortSignal }) => {
      // Leaving the state does not cut this wait short; it only aborts the signal.
      if (!input.isLeader) await wait(HEAD_START);
      // Without this check, a side that has meanwhile turned to the leader's offer would still
      // make its own on the same link. The error goes nowhere, because the task has already been
      // stopped.
      if (signal.aborted) throw new Error("The roommate's offer came first");
      return input.connection.createOffer();
    }),
    createAnswer: fromPromise(
      ({ input }: { input: { connection: WebRTCConnection; offer: SessionDescription } }) =>
        input.connection.createAnswer(input.offer),
    ),
    receiveAnswer: fromPromise(
      ({ input }: { input: { connection: WebRTCConnection; answer: SessionDescription } }) =>
        input.connection.receiveOfferAnswer(input.answer),
    ),
    gatherAudioStats: fromPromise(({ input }: { input: WebRTCConnection }) => input.getStats()),
  },

  delays: { givenUpAfter: ({ context }) => givenUpAfter(context.linksGivenUp) },

  guards: {
    // False as well while no connection info is known.
    isLeader: ({ context }) => context.connectionInfo?.isLeader === true,
    // True while the leader's own offer is open. The description alone would not tell, since it is
    // still an offer after the answer has come and the signaling state is stable again.
    isLeaderSignaling: ({ context }) =>
      context.connectionInfo?.isLeader === true &&
      connectionOf(context).getSignalingState() !== "stable" &&
      connectionOf(context).getLocalDescription()?.type === "offer",
    // The same id means that the link is still the right one, and the machine then only updates
    // the player id.
    isNewConnectionId: ({ context, event }) =>
      "connectionId" in event && event.connectionId !== context.connectionInfo?.connectionId,
    isNotForLocalOffer: ({ context, event }) => bothKnownAndDiffer(offerIdOf(event), context.localOfferId),
    isNotForRemoteOffer: ({ context, event }) => bothKnownAndDiffer(offerIdOf(event), context.remoteOfferId),
    // With both numbers known they decide: if offer 2 is saved, a candidate for offer 1 is
    // refused. If either is missing, it is enough that some offer is saved.
    isForSavedIncomingOffer: ({ context: { remoteOfferId, incomingOffer }, event }) => {
      const offerId = offerIdOf(event);
      return offerId != null && remoteOfferId != null ? offerId === remoteOfferId : Boolean(incomingOffer);
    },
    // Compares the text and not the number. Once the saved offer has been cleared, the same text
    // no longer counts as a repeat.
    isDuplicateOffer: ({ context, event }) =>
      "offer" in event && context.incomingOffer?.sdp === event.offer.sdp,
    /** Until the answer has come, WebRTC asks for no other negotiation. */
    isAnswerAwaited: ({ context, event }) =>
      !bothKnownAndDiffer(offerIdOf(event), context.localOfferId) &&
      connectionOf(context).getSignalingState() === "have-local-offer",
    hasIncomingOffer: ({ context }) => Boolean(context.incomingOffer),
    // WebRTC refuses candidates until it has a remote description, so earlier ones have to be
    // saved.
    hasRemoteDescription: ({ context }) => connectionOf(context).hasRemoteDescription(),
    /** For a link that stayed connected during an ICE restart: it will not report "connected" again. */
    isLinkUp: ({ context }) => context.connection?.getConnectionState() === "connected",
    shouldStartMuted: ({ context }) => context.shouldStartMuted,
    // This and the next guard are not opposites: an event without `muted` satisfies neither.
    asksToMute: ({ event }) => "muted" in event && event.muted,
    asksToUnmute: ({ event }) => "muted" in event && !event.muted,
    // Finished tasks send such events in the normal course. Events of failed tasks begin
    // differently and are still logged.
    shouldLogUnhandledEvent: ({ event }) => !event.type.startsWith("xstate.done."),
  },

  actions: {
    saveConnectionInfo: assign(({ event }) => {
      assertEvent(event, ["onInitialize", "onUpdateConnectionInfo"]);
      // The player id is taken over only if the event has one; otherwise the earlier one stays.
      const { connectionId, isLeader } = event;
      return {
        connectionInfo: { connectionId, isLeader },
        ...("playerId" in event && { playerId: event.playerId }),
      };
    }),
    savePlayerId: assign(({ event }) => ("playerId" in event ? { playerId: event.playerId } : {})),
    saveRoommateMuted: assign(({ event }) => ("muted" in event ? { roommateMuted: event.muted } : {})),
    saveShouldStartMuted: assign(({ event }) => ("muted" in event ? { shouldStartMuted: event.muted } : {})),
    saveWebRTCConnection: assign((_, connection: WebRTCConnection) => ({ connection })),
    saveStats: assign((_, lastTransportStats: TransportStats) => ({ lastTransportStats })),
    saveIncomingOffer: assign(({ event }) => {
      assertEvent(event, "onOfferReceived");
      // Offer and number are replaced together, but `clearIncomingOffer` removes only the offer.
      // The number stays, so that later candidates can still be matched to it.
      return { incomingOffer: event.offer, remoteOfferId: event.offerId };
    }),
    clearIncomingOffer: assign({ incomingOffer: undefined }),
    incrementLocalOfferId: assign({
      localOfferId: ({ context: { localOfferId, connectionInfo } }) =>
        localOfferId === undefined ? (connectionInfo?.isLeader ? 1000 : 1) : localOfferId + 1,
    }),
    incrementReconnectingAttempts: assign({
      reconnectingAttempts: ({ context }) => context.reconnectingAttempts + 1,
      linksGivenUp: 0,
    }),
    countLinkGivenUp: assign({ linksGivenUp: ({ context }) => context.linksGivenUp + 1 }),

    /** The connection reports candidates that it cannot use. */
    addIceCandidate: ({ context, event }) => {
      assertEvent(event, "onIceCandidateFromSignaling");
      void connectionOf(context).addIceCandidate(event.candidate);
    },
    /** An answer that cannot be used is logged and changes nothing. */
    applyAnswer: ({ context, event }) => {
      assertEvent(event, "onAnswerReceived");
      connectionOf(context)
        .receiveOfferAnswer(event.answer)
        .catch((error: unknown) => write(context, "UNEXPECTED_EVENT", "ERROR_CONNECTING", event, error));
    },
    saveIceCandidate: assign(({ context, event }) => {
      assertEvent(event, "onIceCandidateFromSignaling");
      const { candidate, offerId } = event;
      return { incomingIceCandidates: [...context.incomingIceCandidates, { candidate, offerId }] };
    }),
    // Hands over the saved candidates in the order they came. It does not empty the list and does
    // not look at offer numbers, so candidates of older offers must have been cleared before.
    receiveIncomingIceCandidates: ({ context }) => {
      for (const { candidate } of context.incomingIceCandidates)
        void connectionOf(context).addIceCandidate(candidate);
    },
    /** Keeps the candidates of the current offer. */
    clearIncomingIceCandidates: assign(({ context, event }) => {
      const all = context.incomingIceCandidates;
      const offerId = offerIdOf(event);
      // With saved candidates for offers 1, 1 and 2, an event for offer 2 keeps one and discards
      // two. An event without a number discards them all, and so does any other event that names
      // no offer, while a saved candidate without a number is never kept.
      const kept = all.filter((saved) => offerId != null && saved.offerId === offerId);
      if (kept.length < all.length) {
        const err = `Discarding ${all.length - kept.length} ICE Candidates and saving ${kept.length}`;
        write(context, "INFO", "CEARING_ICE_CANDIDATES", event, err);
      }
      return { incomingIceCandidates: kept };
    }),

    sendIceCandidate: sendTo(
      ({ context }) => context.room,
      ({ context, event }) => {
        assertEvent(event, "onIceCandidateFromWebRTC");
        return candidateMessage(context, event.candidate);
      },
    ),
    sendOffer: sendTo(
      ({ context }) => context.room,
      (scope, offer: SessionDescription) => sent(scope, "SENDING_OFFER", offerMessage(scope.context, offer)),
    ),
    resendOffer: sendTo(
      ({ context }) => context.room,
      (scope) => {
        // Reads the offer back from the link, so it may run only while the link has a local
        // description. The offer number is not raised, and the roommate's answer will fit
        // whichever copy arrived.
        const offer = connectionOf(scope.context).getLocalDescription()!;
        return sent(scope, "RESENDING_OFFER", offerMessage(scope.context, offer));
      },
    ),
    sendAnswer: sendTo(
      ({ context }) => context.room,
      (scope, answer: SessionDescription) =>
        sent(scope, "SENDING_ANSWER", answerMessage(scope.context, answer)),
    ),

    sendParentConnectingEvent: sendTo(
      ({ context }) => context.room,
      ({ context: { roommateId, connectionInfo } }) => ({
        type: "onConnectingEvent",
        roommateId,
        connectionId: connectionInfo?.connectionId,
        isLeader: connectionInfo?.isLeader,
      }),
    ),
    requestNewConnection: sendTo(
      ({ context }) => context.room,
      ({ context: { roomId, roommateId, displayName, playerId, connectionInfo } }) => ({
        type: "onRequestNewConnection",
        roomId,
        roommateId,
        displayName,
        playerId,
        connectionInfo,
      }),
    ),
    sendParentUserLeftRoom: sendTo(
      ({ context }) => context.room,
      ({ context }) => ({ type: "onRoommateLeft", roommateId: context.roommateId }),
    ),

    /** WebRTC asks for a negotiation as soon as there is sound to send. */
    startConnecting: ({ context }) => connectionOf(context).addAudioStream(context.shouldStartMuted),
    // Makes no offer itself. WebRTC is expected to ask for a negotiation afterwards, and that
    // request leads to the new offer.
    restartIce: ({ context, event }) => {
      write(context, "INFO", "RESTARTING_ICE", event);
      connectionOf(context).restartIce();
    },
    // There may be no link yet, for instance when the roommate leaves before the first one is
    // made. The closed link stays in the context, so ending the machine while it waits for the
    // next one closes the same link again.
    closeConnection: ({ context }) => context.connection?.close(),
    mute: ({ context }) => connectionOf(context).setMuteOutGoingAudio(true),
    unmute: ({ context }) => connectionOf(context).setMuteOutGoingAudio(false),
    checkConnection: raise(({ context }, stats: TransportStats) =>
      judgeAudio(context.lastTransportStats, stats),
    ),

    // Requires saved connection info, as the id is part of the notice.
    notifyOfferSent: ({ context }) =>
      context.notificationHandler.notifyRoommateOfferSent(context.roommateId, connectionIdOf(context)),
    // The fourth argument tells a reconnection from a first connection: it is false with 0
    // attempts and true from 1 on. `linksGivenUp` has no part in it.
    notifyRoommateConnected: ({ context }) =>
      context.notificationHandler.notifyRoommateConnected(
        context.roommateId,
        connectionIdOf(context),
        context.displayName,
        context.reconnectingAttempts > 0,
        context.avatar ?? [],
      ),
    notifyRoommateReconnecting: ({ context }) =>
      context.notificationHandler.notifyRoommateReconnecting(
        context.roommateId,
        context.displayName,
        context.avatar ?? [],
      ),
    // Leaves out the connection id, because a roommate can leave before there is any connection
    // info, and `connectionIdOf` would throw.
    notifyRoommateLeftRoom: ({ context }) =>
      context.notificationHandler.notifyRoommateLeft(
        context.roommateId,
        context.displayName,
        context.avatar ?? [],
      ),

    logOfferIgnored: logs("INFO", "OFFER_IGNORED"),
    logAnswerIgnored: logs("INFO", "ANSWER_IGNORED"),
    logIceCandidateIgnored: logs("INFO", "ICE_CANDIDATE_IGNORED"),
    logNegotiationNeededIgnored: logs("INFO", "NEGOTIATION_REQUEST_IGNORED"),
    logRenegotiating: logs("INFO", "RENEGOTIATING_ICE"),
    logCreatingAnswer: logs("INFO", "CREATING_ANSWER"),
    // Logs the saved offer separately, since the event that triggers the answer is not the one
    // that brought the offer.
    logCreatingAnswerToSavedOffer: ({ context, event }) =>
      write(context, "INFO", "CREATING_ANSWER_TO_SAVED_OFFER", {
        triggeredByEvent: event,
        savedOffer: context.incomingOffer,
      }),
    logConnected: logs("INFO", "WEBRTC_CONNECTED"),
    logError: logs("UNEXPECTED_EVENT", "ERROR_CONNECTING", errorOf),
    logAddIceCandidateFailed: logs("UNEXPECTED_EVENT", "ADDING_ICE_CANDIDATE_FAILED", errorOf),
    logIceConnectionFailed: logs("UNEXPECTED_EVENT", "ICE_CONNECTION_FAILED"),
    logUnexpectedAudio: logs("UNEXPECTED_EVENT", "AUDIO_DETECTED_WHILE_CONNECTING"),
    logReconnectionTriggered: logs("UNEXPECTED_EVENT", "RECONNECTION_TRIGGERED", (event) => event.type),
    logNoAudio: logs("UNEXPECTED_EVENT", "NO_AUDIO_DETECTED"),
    // Category and text come from the caller, so each wait can say how serious it is and what
    // happens next.
    logPossibleConnectingHang: ({ context, event }, hang: { category: LogCategory; err: string }) =>
      write(context, hang.category, "WEBRTC_NEGOTIATION_TAKING_TOO_LONG", event, hang.err),
    logCreateConnectionFailed: logs("UNKNOWN_EVENT", "CREATE_CONNECTION_FAILED"),
    logStatsError: logs("UNKNOWN_EVENT", "ERROR_GATHERING_STATS", errorOf),
    logUnhandledEvent: logs("UNKNOWN_EVENT", "UNHANDLED_ROOMMATE_EVENT"),
  },
});
