import { call, race, take } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { repeatGoodbye } from "@/flows/core/roomLifecycle/enterRoom/wayIn";
import {
  saveUserJourney,
  userJourneyBeforeRoomAtom,
} from "@/flows/core/roomLifecycle/userJourneyBeforeRoomAtom";
import {
  CancelMatchingDocument,
  QueueMatchingDocument,
  type QueueMatchingMutationVariables,
} from "@/graphql/documents.generated";
import { getSagaClient } from "@/graphql/liveClient";
import { micPermissionInterrupt } from "@/push/device/micPermissionInterrupt";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, ErrorRecord, Saga } from "@/store/duck";
import { msg, staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";
import { closeQueue } from "./closeQueue";
import { userJourneyBeforeMatchingAtom } from "./logMatchingUserJourney";
import { formatMatchingCost, pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";

const actionRootName = "quickMatch/request";
type Completed = CompletedAction & { matchingDurationEstimates: number[] };

/** While the microphone was asked for, a friend may have rung. */
const refuseOutsideLobby = () => {
  const userState = getPeerConnectionManager().getUserRoomState();
  if (userState !== "IN_ROOM" && userState !== "ENTERING_ROOM") return;
  const err: ErrorRecord = {
    msg: "The user is in a room already",
    wendleExpected: true,
    suppressErrorAlert: true,
  };
  throw err;
};

const isCancel = ({ type, status }: { type: string; status?: unknown }) =>
  type === "quickMatch/cancel" && status === "COMPLETED";

const refuseCancelled = () => {
  const err: ErrorRecord = {
    msg: "The search was cancelled before it began",
    wendleExpected: true,
    suppressErrorAlert: true,
  };
  throw err;
};

/** The queue is shown already, and whoever cancels there does not want to search once they have allowed it. */
function* askForMicrophone(): Saga {
  const { isCancelled } = yield race({
    mayTalk: call(micPermissionInterrupt, { context: actionRootName }),
    isCancelled: take(isCancel),
  });
  if (isCancelled) refuseCancelled();
}

const stopMatching = () => {
  const engine = getPeerConnectionManager();
  // The match may have come before the answer got lost; it is still to be paid for then.
  if (engine.getUserRoomState() === "IN_ROOM") return;
  store.set(pendingMatchingPurchaseAtom, null);
  store.set(userJourneyBeforeMatchingAtom, null);
  if (!engine.isMatchingInProgress()) return;
  engine.reportMatchingError();
  // The server may have heard the question all the same, and must not bring the user into a room later.
  getSagaClient()
    .mutate({ mutation: CancelMatchingDocument })
    .catch(() => undefined);
};

/** Lines up for somebody to play with. */
export const requestQuickMatch = gqlSagaAction({
  actionRootName,
  gqlQuery: QueueMatchingDocument,
  *constructApiPayload({ userJourney, gameIds, purchaseType }): Saga<QueueMatchingMutationVariables> {
    yield call(askForMicrophone);
    refuseOutsideLobby();
    saveUserJourney(userJourney, { type: "startMatching" });
    store.set(userJourneyBeforeMatchingAtom, store.get(userJourneyBeforeRoomAtom));
    getPeerConnectionManager().requestMatching();
    store.set(pendingMatchingPurchaseAtom, purchaseType);
    // The server looks for nobody whom it still counts into a room.
    yield* repeatGoodbye();
    if (!getPeerConnectionManager().isMatchingInProgress()) refuseCancelled();
    return { pGameIds: gameIds };
  },
  normalizeResponse: ({ data }): Completed => {
    const { oCallKeepId, oCallKeepUuid, oMatchingDurationEstimates } =
      data.currentUserQueueLiveMatching?.result ?? {};
    if (!oCallKeepId || !oCallKeepUuid) throw { msg: "The answer to the search is empty" };
    const engine = getPeerConnectionManager();
    if (engine.isMatchingInProgress()) {
      engine.startWaitingForMatch({ callKeepId: oCallKeepId, callKeepUuid: oCallKeepUuid });
      const purchase = store.get(pendingMatchingPurchaseAtom);
      if (purchase) {
        const body = t("You spent {0}. We’ll return it if you don’t find a match!", {
          0: formatMatchingCost(purchase),
        });
        createAlert({ mode: "SUCCESS", body: staticTr(body) });
      }
    }
    return {
      type: actionRootName,
      status: "COMPLETED",
      matchingDurationEstimates: oMatchingDurationEstimates?.filter(isNotNull) ?? [],
    };
  },
  reducer: {
    STARTED: ({ quickMatch, persistedAcrossUpdates }, { gameIds }) => {
      quickMatch.matchingStartTime = new Date();
      persistedAcrossUpdates.quickMatchGameIds = gameIds;
    },
    COMPLETED: ({ quickMatch }, { matchingDurationEstimates }) => {
      if (matchingDurationEstimates.length) quickMatch.matchingDurationEstimates = matchingDurationEstimates;
    },
  },
  options: {
    errorAlert: msg("Something went wrong. Please try again."),
    customErrorCallback: { QUEUE_MATCHING_REJECTED_BECAUSE_IN_ROOM: () => {} },
    onErr: () => {
      stopMatching();
      closeQueue();
    },
    onUnauthorizedErr: stopMatching,
  },
});
