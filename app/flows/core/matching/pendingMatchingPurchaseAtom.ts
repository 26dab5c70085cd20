import { atom } from "jotai/vanilla";
import type { MatchingPurchase } from "@/flows/core/gems/gemAmounts";

/** What a quick match costs is charged once a teammate is there. */
export const pendingMatchingPurchaseAtom = atom<MatchingPurchase | null>(null);
