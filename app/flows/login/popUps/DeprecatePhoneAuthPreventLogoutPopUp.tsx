/*
 * Asks for an email before a logout. Neither button requests the logout: the first opens the email
 * screen if the navigator is ready, and the second has no handler here, so the session stays as it
 * was when the pop-up appeared.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";
import { openEnterEmail } from "./openEnterEmail";

export const DeprecatePhoneAuthPreventLogoutPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesWarning}
    heading={staticTr(t("Protect your account before you logout"))}
    subheading={staticTr(
      t(
        "From next month, you will not be able to login with your phone number. Please add an email to your account before logging out to protect your account.",
      ),
    )}
    buttons={[
      { type: "primary", variant: "cta", label: staticTr(t("Add Email")), onPress: openEnterEmail },
      { type: "helper", variant: "danger", label: staticTr(t("Cancel Logout")) },
    ]}
  />
);
