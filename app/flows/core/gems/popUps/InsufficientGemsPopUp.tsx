import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { navigate } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { gemAmountsFormatted } from "../gemAmountsFormatted";

const cancel = (): PopUpButton => ({ type: "helper", variant: "default", label: staticTr(t("Cancel")) });

/** Tells users who have too few gems how to get more. */
export const InsufficientGemsPopUp = () => {
  const hasQuests = Boolean(useDynamicFlags().dynamicFlags.questsBackend);
  const values = { 0: gemAmountsFormatted.otherRewards.friendInvited, 1: noTr.PLIO };
  if (hasQuests)
    return (
      <CorePopUp
        image={nativeAssets.artPopupImagesGems}
        heading={staticTr(t("You’re out of gems!"))}
        subheading={staticTr(
          t(
            "You can get {0} for every friend that signs up for {1} or visit the gem center to find more ways to earn gems!",
            values,
          ),
        )}
        buttons={[
          {
            type: "primary",
            variant: "cta",
            label: staticTr(t("Get More Gems!")),
            onPress: () => navigate("GEM_CENTER"),
          },
          cancel(),
        ]}
      />
    );
  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesGems}
      heading={staticTr(t("Need more gems? {0}", { 0: "💎" }))}
      subheading={staticTr(
        t("Get {0} for every friend that signs up for {1}. More ways to score gems coming soon!", values),
      )}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Invite Friends")),
          onPress: () => navigate("ADD_FRIEND", { source: "INSUFFICIENT_GEMS" }),
        },
        cancel(),
      ]}
    />
  );
};
