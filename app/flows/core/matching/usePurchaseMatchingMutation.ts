/*
 * Charges gems for a match in a room. Callers get a function that returns nothing, so neither the
 * answer nor a failure reaches them, and a failed charge raises no alert here.
 */
import { useMutation } from "@apollo/client/react";
import { useCallback } from "react";
import type { MatchingPurchase } from "@/flows/core/gems/gemAmounts";
import { PurchaseMatchingDocument } from "@/graphql/documents.generated";

type Charge = { gemCost: number; roomId: number; type: MatchingPurchase };

export const usePurchaseMatchingMutation = () => {
  const [mutate] = useMutation(PurchaseMatchingDocument);
  /** Nobody waits for it: two people have just begun to talk. */
  const purchaseMatching = useCallback(
    (variables: Charge) => void mutate({ variables }).catch(() => undefined),
    [mutate],
  );
  return { purchaseMatching };
};
