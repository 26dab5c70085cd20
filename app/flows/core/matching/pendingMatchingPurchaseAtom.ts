import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { formatGemAmountPlural } from "@/flows/core/gems/formatGemAmount";
import { gemAmounts, type MatchingPurchase } from "@/referenceData/gemAmounts";

/** The purchase for the current search. It is charged once a teammate is found. */
export const pendingMatchingPurchaseAtom = atom<MatchingPurchase | null>(null);

export const formatMatchingCost = (purchase: MatchingPurchase) =>
  formatGemAmountPlural(gemAmounts.matchingCosts[purchase]);

/** Cancels the pending purchase. Returns its price in words, or null if there was none. */
export const dropPendingPurchase = (): string | null => {
  const purchase = store.get(pendingMatchingPurchaseAtom);
  store.set(pendingMatchingPurchaseAtom, null);
  return purchase && formatMatchingCost(purchase);
};
