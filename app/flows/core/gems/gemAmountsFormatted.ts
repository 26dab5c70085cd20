import { gemAmounts } from "@/referenceData/gemAmounts";
import { formatGemAmount } from "./formatGemAmount";

type Formatted<Table> = { readonly [Group in keyof Table]: { readonly [Key in keyof Table[Group]]: string } };

/** `gemAmounts` as texts, such as "500 💎". */
export const gemAmountsFormatted = Object.fromEntries(
  Object.entries(gemAmounts).map(([group, amounts]) => [
    group,
    Object.fromEntries(Object.entries(amounts).map(([key, gems]) => [key, formatGemAmount(gems)])),
  ]),
) as Formatted<typeof gemAmounts>;
