import { localizeNumber } from "@/translation/numbers";

/** "500 💎", never broken in two. */
export const formatGemAmount = (amount: number) => `${localizeNumber(String(amount))}\u00A0💎`;
