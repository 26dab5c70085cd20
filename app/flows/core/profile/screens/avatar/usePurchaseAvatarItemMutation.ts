import { useMutation } from "@apollo/client/react";
import { useState } from "react";
import { createAlert } from "@/alerts/createAlert";
import { gemAmountsFormatted } from "@/flows/core/gems/gemAmountsFormatted";
import { PurchaseAvatarItemDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { sendOnce } from "@/graphql/sendOnce";
import { noTr, staticTr, t } from "@/translation/tr";

const ALREADY_BOUGHT = "USER_PURCHASE_ITEM_USER_ALREADY_PURCHASED_ITEM";

const tellNotEnough = () => {
  const lack = staticTr(t("Not enough {0}", { 0: "💎" }));
  const wayOut = staticTr(
    t("Get {0} for each friend you invite who installs {1}.", {
      0: gemAmountsFormatted.otherRewards.friendInvited,
      1: noTr.PLIO,
    }),
  );
  return `${lack} 😢 ${wayOut}`;
};

export const usePurchaseAvatarItemMutation = () => {
  const [mutate] = useMutation(PurchaseAvatarItemDocument);
  const [purchaseAvatarItemLoading, setIsLoading] = useState(false);

  /** Returns whether the item belongs to the user now. */
  const purchaseAvatarItem = async (variables: { avatarItemId: number }): Promise<boolean> => {
    const refetch = () => useGemsAndPurchasesQuery.refetch({});
    let isOwned = false;
    setIsLoading(true);
    try {
      const answer = await sendOnce(() => mutate({ variables }), ALREADY_BOUGHT);
      isOwned = true;
      // The lost answer had the new balance.
      if (!answer) refetch();
      createAlert({ mode: "SUCCESS", body: staticTr(t("Hooray 🎉 Purchase successful!")) });
    } catch (err) {
      errHandler(err, {
        USER_PURCHASE_ITEM_INSUFFICIENT_GEMS: { alert: tellNotEnough(), handler: refetch },
        [ALREADY_BOUGHT]: {
          alert: staticTr(t("Item already bought! Go ahead and use it 🤩")),
          handler: () => {
            isOwned = true;
            refetch();
          },
        },
        default: { alert: staticTr(t("Unable to buy. Please try again!")), handler: refetch },
      });
    } finally {
      setIsLoading(false);
    }
    return isOwned;
  };

  return { purchaseAvatarItem, purchaseAvatarItemLoading };
};
