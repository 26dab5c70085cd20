import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { gemAmounts } from "@/flows/core/gems/gemAmounts";
import { confirmPurchaseCallback } from "@/flows/core/gems/purchase/confirmPurchaseCallback";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import type { PrivateProfile } from "../../usePrivateProfileQuery";

const purchase = { gems: gemAmounts.costs.displayNameChange, type: "changeDisplayName" } as const;

/** The first change of name is free; the others are paid for before the editor opens. */
export const useEditDisplayName = ({ avatar, displayNameUpdatedAt }: PrivateProfile) => {
  const { gemsForMatching } = useDynamicFlags().dynamicFlags;
  const callbackId = confirmPurchaseCallback.useSetCallback((confirmed) => {
    if (gemsForMatching && confirmed.purchase.type === purchase.type) navigate("CHANGE_DISPLAY_NAME", {});
  });

  return () => {
    if (!displayNameUpdatedAt) navigate("CHANGE_DISPLAY_NAME", {});
    else if (gemsForMatching)
      navigate("PURCHASE_POP_UP", {
        callbackId,
        title: staticTr(t("Change Name")),
        icon: { avatar },
        userJourney: [{ view: "PrivateProfile", action: { type: "tapChangeDisplayName" } }],
        purchase,
      });
    else navigate("CHANGE_NAME_COST_POP_UP", {});
  };
};
