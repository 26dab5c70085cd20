import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

export const BlockedPersonalInfoPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("Never share personal info"))}
    subheading={staticTr(
      t(
        "For your safety, never share personal information. Don't share your phone, email, passwords, or other personal information with anyone 🙅🏽 Report anyone who asks for this information.",
      ),
    )}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
  />
);
