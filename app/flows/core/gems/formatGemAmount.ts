import { localizeNumber } from "@/translation/numbers";
import { staticTr, t } from "@/translation/tr";

/** "500 💎", without a line break between the two. */
export const formatGemAmount = (amount: number) => `${localizeNumber(String(amount))}\u00A0💎`;

export const formatGemAmountPlural = (amount: number) =>
  staticTr(
    t("{amount, plural, one {# gem} two {# gems} few {# gems} many {# gems} other {# gems}}", { amount }),
  );
