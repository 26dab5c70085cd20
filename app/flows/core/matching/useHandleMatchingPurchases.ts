import { useMutation } from "@apollo/client/react";
import { useAtomValue } from "jotai";
import { useCallback, useEffect } from "react";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { PurchaseMatchingDocument } from "@/graphql/documents.generated";
import { gemAmounts, type MatchingPurchase } from "@/referenceData/gemAmounts";
import { currentRoomTypeAtom, useRoomInfo } from "@/roomEngine/readModel/room";
import { anyRoommateConnectedAtom } from "@/roomEngine/readModel/roommates";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { logMatchingUserJourney } from "./logMatchingUserJourney";
import { dropPendingPurchase, pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";

const REFUND_AFTER_MS = 2000;

const getSearchStart = () => getState().quickMatch.matchingStartTime;

const giveBack = () => {
  const gems = dropPendingPurchase();
  if (!gems) return;
  createAlert({ mode: "SUCCESS", body: staticTr(t("You got {0} back {1}", { 0: gems, 1: "💎" })) });
  logMatchingUserJourney({ failedBecause: "leftBeforeConnected" });
};

type Charge = { gemCost: number; roomId: number; type: MatchingPurchase };

const usePurchaseMatchingMutation = () => {
  const [mutate] = useMutation(PurchaseMatchingDocument);
  /** A failure is ignored: it must not disturb two people who have just begun to talk. */
  const purchaseMatching = useCallback(
    (variables: Charge) => void mutate({ variables }).catch(() => undefined),
    [mutate],
  );
  return { purchaseMatching };
};

/** For the room's screen. Charges a match when the two can hear each other, and nothing if they never do. */
export const useHandleMatchingPurchases = () => {
  const type = useAtomValue(pendingMatchingPurchaseAtom);
  const isMatch = useAtomValue(currentRoomTypeAtom) === "MATCHING";
  const isConnected = useAtomValue(anyRoommateConnectedAtom);
  const { roomId } = useRoomInfo();
  const { purchaseMatching } = usePurchaseMatchingMutation();

  useEffect(() => {
    if (!type || !isMatch || !isConnected || !roomId) return;
    logMatchingUserJourney({ success: true });
    purchaseMatching({ gemCost: gemAmounts.matchingCosts[type], roomId, type });
    store.set(pendingMatchingPurchaseAtom, null);
  }, [isConnected, isMatch, purchaseMatching, roomId, type]);

  useEffect(
    () => () => {
      const start = getSearchStart();
      setTimeout(() => {
        // By now the user may have started another search, or the room's screen may be back.
        const isOver = getSearchStart() === start && store.get(currentRoomTypeAtom) !== "MATCHING";
        if (isOver) giveBack();
      }, REFUND_AFTER_MS);
    },
    [],
  );
};
