/*
 * Warns a guest that logging out would lose progress. Registering means entering an email, so the
 * primary button opens that screen; Cancel has no handler here, and neither button logs out.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";
import { openEnterEmail } from "./openEnterEmail";

export const LogoutGuestPopUp = () => (
  <CorePopUp
    image={nativeAssets.artSadUsers}
    heading={staticTr(t("Unsaved Progress!"))}
    subheading={staticTr(t("Register your account before you logout."))}
    buttons={[
      { type: "primary", variant: "cta", label: staticTr(t("Register Account")), onPress: openEnterEmail },
      { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
    ]}
  />
);
