/*
 * Tells the user that the mic is off and offers the way to the phone's settings for it. The first
 * button does nothing but open those settings; the second carries no handler, so it changes
 * nothing about the permission.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { openPhonePermissionSettingsForMic } from "../notifications/openPhonePermissionSettings";
import { staticTr, t } from "@/translation/tr";

export const MicPermissionDeniedPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesMicOff}
    heading={staticTr(t("Mic Disabled 😳"))}
    subheading={staticTr(t("You'll need to go to settings to enable your mic"))}
    buttons={[
      {
        type: "primary",
        variant: "cta",
        label: staticTr(t("Go To Settings")),
        onPress: openPhonePermissionSettingsForMic,
      },
      { type: "helper", variant: "default", label: staticTr(t("Do it later")) },
    ]}
  />
);
