import { call, race, take } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { addEntry, finishEarlierEntries, forgetEntry } from "@/flows/core/roomLifecycle/enterRoom/wayIn";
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
import { silentFailure, type CompletedAction, type Saga } from "@/store/duck";
import { msg, staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";
import { closeQueue } from "./closeQueue";
import { userJourneyBeforeMatchingAtom } from "./logMatchingUserJourney";
import { formatMatchingCost, pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";

const actionRootName = "quickMatch/request";
type Completed = CompletedAction & { matchingDurationEstimates: number[] };

/** The user may have answered a friend's call during the question about the microphone. */
const refuseOutsideLobby = () => {
  const userState = getPeerConnectionManager().getUserRoomState();
  if (userState === "IN_ROOM" || userState === "ENTERING_ROOM")
    throw silentFailure("The user is in a room already");
};

const isCancel = ({ type, status }: { type: string; status?: unknown }) =>
  type === "quickMatch/cancel" && status === "COMPLETED";

const searchCancelled = () => silentFailure("The search was cancelled before it began");

/** The queue is already on the screen. If the user cancels there, the search must not start after the permission. */
function* askForMicrophone(): Saga {
  const { isCancelled } = yield race({
    mayTalk: call(micPermissionInterrupt, { context: actionRootName }),
    isCancelled: take(isCancel),
  });
  if (isCancelled) throw searchCancelled();
}

/** The search may have reached the server although it failed here: it must not put the user into a room later. */
const leaveQueue = () =>
  getSagaClient()
    .mutate({ mutation: CancelMatchingDocument })
    .catch(() => undefined);

const forgetPurchase = () => {
  store.set(pendingMatchingPurchaseAtom, null);
  store.set(userJourneyBeforeMatchingAtom, null);
};

const stopMatching = () => {
  const engine = getPeerConnectionManager();
  // The match may have come although the answer was lost. It is then still charged.
  if (engine.getUserRoomState() === "IN_ROOM") return;
  forgetPurchase();
  if (!engine.isMatchingInProgress()) return;
  engine.reportMatchingError();
  void leaveQueue();
};

/** The search that the server was last asked for. The answer to one in `givenUp` may still come. */
let latestSearch: object | null = null;
const givenUp = new WeakSet<object>();

/** Lets the user leave the queue before the server has answered. */
export const giveUpSearch = () => {
  if (latestSearch) givenUp.add(latestSearch);
  getPeerConnectionManager().cancelMatching();
  forgetPurchase();
  void leaveQueue();
  closeQueue();
};

export const requestQuickMatch = gqlSagaAction({
  actionRootName,
  gqlQuery: QueueMatchingDocument,
  *constructApiPayload(search): Saga<QueueMatchingMutationVariables> {
    const { userJourney, gameIds, purchaseType } = search;
    yield call(askForMicrophone);
    refuseOutsideLobby();
    saveUserJourney(userJourney, { type: "startMatching" });
    store.set(userJourneyBeforeMatchingAtom, store.get(userJourneyBeforeRoomAtom));
    getPeerConnectionManager().requestMatching();
    store.set(pendingMatchingPurchaseAtom, purchaseType);
    // The server refuses a search while the user is in a room, or is about to enter one.
    latestSearch = search;
    addEntry(search);
    yield* finishEarlierEntries(search);
    if (givenUp.has(search) || !getPeerConnectionManager().isMatchingInProgress()) throw searchCancelled();
    return { pGameIds: gameIds };
  },
  *normalizeResponse({ data }, _variables, search): Saga<Completed> {
    const { oCallKeepId, oCallKeepUuid, oMatchingDurationEstimates } =
      data.currentUserQueueLiveMatching?.result ?? {};
    if (!oCallKeepId || !oCallKeepUuid) throw { msg: "The answer to the search is empty" };
    const engine = getPeerConnectionManager();
    if (givenUp.has(search)) yield call(leaveQueue);
    else if (engine.isMatchingInProgress()) {
      engine.startWaitingForMatch({ callKeepId: oCallKeepId, callKeepUuid: oCallKeepUuid });
      const purchase = store.get(pendingMatchingPurchaseAtom);
      if (purchase) {
        const body = t("You spent {0}. We’ll return it if you don’t find a match!", {
          0: formatMatchingCost(purchase),
        });
        createAlert({ mode: "SUCCESS", body: staticTr(body) });
      }
    }
    forgetEntry(search);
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
    isAwaited: (search) => !givenUp.has(search),
    *onErr(search): Saga {
      if (givenUp.has(search)) yield call(leaveQueue);
      else {
        stopMatching();
        closeQueue();
      }
      forgetEntry(search);
    },
    onUnauthorizedErr: (search) => {
      stopMatching();
      forgetEntry(search);
    },
  },
});
