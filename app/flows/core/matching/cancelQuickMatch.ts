/*
 * Cancels the search for a teammate on the server, and clears up on the phone once the server has
 * agreed. Success ends the engine's search, drops the pending purchase, shows a notice, logs the
 * journey and dismisses the queue screen. If the server refuses, none of this happens: the search
 * and its purchase stay, as a teammate may already be found.
 */
import { put } from "redux-saga/effects";
import { alertErr } from "@/alerts/createAlert";
import { takeLeading } from "@/ducks/effects/takeLeading";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { CancelMatchingDocument } from "@/graphql/documents.generated";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { screenEventEmitter } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { msg, staticTr, t } from "@/translation/tr";
import { logMatchingUserJourney } from "./logMatchingUserJourney";
import { dropPendingPurchase } from "./pendingMatchingPurchaseAtom";

const actionRootName = "quickMatch/cancel";

/**
 * Set from the start of the request until it succeeds or fails, so a refused cancel does not leave
 * it on.
 */
const setCancelling =
  (cancellingInProgress: boolean) =>
  ({ quickMatch }: State) => {
    quickMatch.cancellingInProgress = cancellingInProgress;
  };

export const cancelQuickMatch = gqlSagaAction({
  actionRootName,
  gqlQuery: CancelMatchingDocument,
  constructApiPayload: () => ({}),
  *normalizeResponse(): Saga<CompletedAction> {
    getPeerConnectionManager().cancelMatching();
    // Dropping the purchase also returns its price, so this must come before the notice. A search
    // without a purchase gives null, and the notice then has no body.
    const gems = dropPendingPurchase();
    yield put(
      request("notification/displayLocalNotification", {
        channelId: "quickMatchCanceled",
        title: staticTr(t("Find a Teammate was canceled")),
        ...(gems && { body: staticTr(t("You got {0} back {1}", { 0: gems, 1: "💎" })) }),
      }),
    );
    logMatchingUserJourney({ failedBecause: "cancelled" });
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    STARTED: setCancelling(true),
    COMPLETED: setCancelling(false),
    ERROR: setCancelling(false),
  },
  options: {
    errorAlert: msg("We weren't able to cancel Find a Teammate. Please try again.\""),
    customErrorCallback: {
      // This refusal means that a room came first, so trying again, as the general message
      // suggests, would not help.
      CANCEL_MATCHING_REJECTED_BECAUSE_IN_ROOM: () =>
        alertErr(staticTr(t("Cannot cancel matching, teammate found!"))),
    },
    onSuccess: () => screenEventEmitter.emit("IN_QUEUE", { action: "DISMISS" }),
    customSagaWatcher: takeLeading(),
  },
});
