/*
 * Winds up a search that found nobody: the engine and the queue screen are told first, then a
 * local notification informs the user, and the failure is logged last. The notification mentions
 * gems only if a purchase was pending.
 */
import { put } from "redux-saga/effects";
import { logMatchingUserJourney } from "@/flows/core/matching/logMatchingUserJourney";
import { dropPendingPurchase } from "@/flows/core/matching/pendingMatchingPurchaseAtom";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { screenEventEmitter } from "@/routes/navigationService";
import type { Saga } from "@/store/duck";
import { staticTr, t } from "@/translation/tr";

/** The server has found no teammate. */
export function* pushLiveMatchingEnded(): Saga {
  getPeerConnectionManager().matchNotFound();
  screenEventEmitter.emit("IN_QUEUE", {
    action: "CHOOSE_MATCHING_GAMES",
    userJourney: [{ view: null, action: { type: "pushNoMatchFound" } }],
  });

  // Also empties the atom, so a repeated push does not announce the same gems again. The result is
  // already worded, such as "5 gems" or "1 gem", and fills `{0}` as it is.
  const gems = dropPendingPurchase();
  const body = gems
    ? t("Match was not found 🙁. You got {0} back {1}", { 0: gems, 1: "💎" })
    : t("Match was not found 🙁");
  yield put(
    request("notification/displayLocalNotification", {
      channelId: "quickMatchNotFound",
      title: staticTr(t("Find a Teammate has ended")),
      body: staticTr(body),
    }),
  );
  logMatchingUserJourney({ failedBecause: "noMatchFound" });
}
