/*
 * Asks the user to confirm the price of an avatar item, shown on the avatar that would wear it.
 * The purchase itself is done by whoever registered the callback; the route's parameters carry
 * just its ID.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { formatGemAmount } from "@/flows/core/gems/formatGemAmount";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { confirmPurchaseCallback } from "../screens/avatar/avatarCallbacks";

export const PurchaseConfirmationPopUp = () => {
  const params = useParams("PURCHASE_CONFIRMATION_POP_UP");
  const { callbackId, newAvatar, avatarItemId, gemCost } = params;
  const confirm = confirmPurchaseCallback.useCallbackById(callbackId);
  return (
    <CorePopUp
      image={{ avatar: newAvatar, composite: true }}
      heading={staticTr(t("Buy item for {0}?", { 0: formatGemAmount(gemCost) }))}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Buy item")),
          // Hands back the item this pop-up was opened for.
          onPress: () => confirm({ avatarItemId }),
        },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
