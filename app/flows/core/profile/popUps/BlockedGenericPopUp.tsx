import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

export const BlockedGenericPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("Message was not sent"))}
    subheading={staticTr(
      t("Your message has been blocked. Write to us from settings if you think we made a mistake. 😊"),
    )}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
  />
);
