import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { gemAmountsFormatted } from "@/flows/core/gems/gemAmountsFormatted";
import { PurchaseAvatarItemDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { noTr, staticTr, t } from "@/translation/tr";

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
  const [mutate, { loading }] = useMutation(PurchaseAvatarItemDocument);

  /** Returns whether the item belongs to the user now. */
  const purchaseAvatarItem = async (variables: { avatarItemId: number }): Promise<boolean> => {
    let isOwned = false;
    try {
      await mutate({ variables });
      isOwned = true;
      createAlert({ mode: "SUCCESS", body: staticTr(t("Hooray 🎉 Purchase successful!")) });
    } catch (err) {
      const refetch = () => useGemsAndPurchasesQuery.refetch({});
      errHandler(err, {
        USER_PURCHASE_ITEM_INSUFFICIENT_GEMS: { alert: tellNotEnough(), handler: refetch },
        USER_PURCHASE_ITEM_USER_ALREADY_PURCHASED_ITEM: {
          alert: staticTr(t("Item already bought! Go ahead and use it 🤩")),
          handler: () => {
            isOwned = true;
            refetch();
          },
        },
        default: { alert: staticTr(t("Unable to buy. Please try again!")) },
      });
    }
    return isOwned;
  };

  return { purchaseAvatarItem, purchaseAvatarItemLoading: loading };
};
