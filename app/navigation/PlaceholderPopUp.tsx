import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

/** Stands in for a pop-up that is still to come. */
export const PlaceholderPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesPlio}
    heading={staticTr(t("Almost there"))}
    subheading={staticTr(t("This little card is still being made."))}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
  />
);
