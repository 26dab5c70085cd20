/*
 * Tells the user that phone sign-in is ending and asks for an email. The primary button goes
 * through openEnterEmail, which does nothing until the navigator is ready; the helper button has
 * no handler here, so postponing records nothing.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";
import { openEnterEmail } from "./openEnterEmail";

export const DeprecatePhoneAuthPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("No More Phone Verification"))}
    subheading={staticTr(
      t(
        "From next month, you will not be able to login with your phone number. Add an email to protect your account.",
      ),
    )}
    buttons={[
      { type: "primary", variant: "cta", label: staticTr(t("Add Email")), onPress: openEnterEmail },
      { type: "helper", variant: "danger", label: staticTr(t("Do it later")) },
    ]}
  />
);
