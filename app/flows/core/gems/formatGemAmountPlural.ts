import { staticTr, t } from "@/translation/tr";

export const formatGemAmountPlural = (amount: number) =>
  staticTr(
    t("{amount, plural, one {# gem} two {# gems} few {# gems} many {# gems} other {# gems}}", { amount }),
  );
