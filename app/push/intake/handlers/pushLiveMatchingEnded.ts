import { put } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { formatGemAmountPlural } from "@/flows/core/gems/formatGemAmountPlural";
import { gemAmounts } from "@/flows/core/gems/gemAmounts";
import { logMatchingUserJourney } from "@/flows/core/matching/logMatchingUserJourney";
import { pendingMatchingPurchaseAtom } from "@/flows/core/matching/pendingMatchingPurchaseAtom";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { screenEventEmitter } from "@/routes/navigationService";
import type { Saga } from "@/store/duck";
import { staticTr, t } from "@/translation/tr";

/** Nobody was found to play with. */
export function* pushLiveMatchingEnded(): Saga {
  getPeerConnectionManager().matchNotFound();
  screenEventEmitter.emit("IN_QUEUE", {
    action: "CHOOSE_MATCHING_GAMES",
    userJourney: [{ view: null, action: { type: "pushNoMatchFound" } }],
  });

  const purchase = store.get(pendingMatchingPurchaseAtom);
  store.set(pendingMatchingPurchaseAtom, null);
  const body = purchase
    ? t("Match was not found 🙁. You got {0} back {1}", {
        0: formatGemAmountPlural(gemAmounts.matchingCosts[purchase]),
        1: "💎",
      })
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
