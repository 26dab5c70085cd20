import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { noTr, staticTr, t } from "@/translation/tr";

export const BlockedCommunityStandardPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("Be friendly on {0}", { 0: noTr.PLIO }))}
    subheading={staticTr(
      t(
        "Others may find your message offensive. Your account can be restricted if you're rude to others on {0}. Write friendly messages and you'll be fine 😎",
        { 0: noTr.PLIO },
      ),
    )}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
  />
);
