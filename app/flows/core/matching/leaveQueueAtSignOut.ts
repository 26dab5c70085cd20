/*
 * Ends a running search when the session ends, and forgets its purchase and journey. Both are
 * cleared even if no search is running, so nothing left over reaches the next session.
 */
import { takeEvery } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { Duck } from "@/store/duck";
import { userJourneyBeforeMatchingAtom } from "./logMatchingUserJourney";
import { pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";

type Progress = { type: string; status?: unknown };

/**
 * Deactivating the device counts at whatever status, but a logout has to be completed: one that
 * fails leaves the search alone.
 */
const isEndOfSession = ({ type, status }: Progress) =>
  type === "appUser/deactivateDevice" || (type === "appUser/clientLogout" && status === "COMPLETED");

/** The next user neither waits for the last one's teammate nor pays for one. */
export const leaveQueueAtSignOut: Duck = {
  *saga() {
    yield takeEvery(isEndOfSession, () => {
      const engine = getPeerConnectionManager();
      if (engine.isMatchingInProgress()) engine.cancelMatching();
      store.set(pendingMatchingPurchaseAtom, null);
      store.set(userJourneyBeforeMatchingAtom, null);
    });
  },
  reducer: (state) => state,
};
