import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { formatGemAmountPlural } from "@/flows/core/gems/formatGemAmount";
import { gemAmounts, type MatchingPurchase } from "@/referenceData/gemAmounts";

/** What a quick match costs is charged once a teammate is there. */
export const pendingMatchingPurchaseAtom = atom<MatchingPurchase | null>(null);

export const formatMatchingCost = (purchase: MatchingPurchase) =>
  formatGemAmountPlural(gemAmounts.matchingCosts[purchase]);

/** Nothing will be charged any more. Gives back the price in words, if there was one. */
export const dropPendingPurchase = (): string | null => {
  const purchase = store.get(pendingMatchingPurchaseAtom);
  store.set(pendingMatchingPurchaseAtom, null);
  return purchase && formatMatchingCost(purchase);
};
