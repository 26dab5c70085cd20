import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { gemAmounts } from "@/referenceData/gemAmounts";
import { navigate } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { gemAmountsFormatted } from "../gemAmountsFormatted";
import { useCanPay } from "../purchase/useCanPay";

/** Asks before a second change of the name, because only the first one is free. */
export const ChangeNameCostPopUp = () => {
  const { isBalanceAwaited, canPay } = useCanPay(gemAmounts.costs.displayNameChange, "cache-first");
  const price = gemAmountsFormatted.costs.displayNameChange;

  if (isBalanceAwaited || canPay)
    return (
      <CorePopUp
        heading={staticTr(t("Change Name"))}
        subheading={staticTr(t("Spend {0} to change your name?", { 0: price }))}
        buttons={[
          {
            type: "primary",
            variant: "cta",
            label: staticTr(t("Yes")),
            disabled: isBalanceAwaited,
            onPress: () => navigate("CHANGE_DISPLAY_NAME"),
          },
          { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
        ]}
      />
    );

  const wayOut = staticTr(
    t("Earn more gems by inviting friends. Get {0} for each friend who joins {1}!", {
      0: gemAmountsFormatted.otherRewards.friendInvited,
      1: noTr.PLIO,
    }),
  );
  return (
    <CorePopUp
      heading={staticTr(t("Not enough gems 🥹"))}
      subheading={`${staticTr(t("You need {0} to change your name.", { 0: price }))}\n\n${wayOut}`}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Invite Friends")),
          onPress: () => navigate("ADD_FRIEND", { source: "CHANGE_NAME_COST" }),
        },
        { type: "helper", variant: "default", label: staticTr(t("Close")) },
      ]}
    />
  );
};
