/*
 * Buys an avatar item with gems and tells the user how it went. The mutation carries a context
 * that names the query and the test by which a purchase can be recognised when its answer is lost.
 * Known server errors get their own alert, others a general one, and the caller receives a boolean
 * instead of an exception from the mutation.
 */
import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { gemAmountsFormatted } from "@/flows/core/gems/gemAmountsFormatted";
import { GemsAndPurchasesDocument, PurchaseAvatarItemDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { ifLost } from "@/graphql/lostAnswers";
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
  const [mutate, { loading: purchaseAvatarItemLoading }] = useMutation(PurchaseAvatarItemDocument);

  /** Returns whether the item belongs to the user now. */
  const purchaseAvatarItem = async (variables: { avatarItemId: number }): Promise<boolean> => {
    // Fetches balance and purchases again, as both errors that use it mean that the local copy is
    // out of date.
    const refetch = () => useGemsAndPurchasesQuery.refetch({});
    // The item's id among the user's purchases is the proof that the purchase took place.
    const context = ifLost(GemsAndPurchasesDocument, {}, ({ currentUser }) =>
      currentUser?.userPurchases.nodes.some(({ avatarItemId }) => avatarItemId === variables.avatarItemId),
    );
    let isOwned = false;
    try {
      await mutate({ variables, context });
      isOwned = true;
      createAlert({ mode: "SUCCESS", body: staticTr(t("Hooray 🎉 Purchase successful!")) });
    } catch (err) {
      errHandler(err, {
        USER_PURCHASE_ITEM_INSUFFICIENT_GEMS: { alert: tellNotEnough(), handler: refetch },
        USER_PURCHASE_ITEM_USER_ALREADY_PURCHASED_ITEM: {
          alert: staticTr(t("Item already bought! Go ahead and use it 🤩")),
          // Owning the item already counts as success for the caller. The flag is read as soon as
          // errHandler returns, so this handler has to run synchronously to have an effect.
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

  return { purchaseAvatarItem, purchaseAvatarItemLoading };
};
