/*
 * Offers to turn on the mic. Mounting the pop-up already records that it was shown, while the
 * permission itself is requested from the primary button alone.
 */
import { useEffect } from "react";
import { change, dispatch, request } from "@/requests/request";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

const enableMic = () =>
  dispatch(request("permissions/triggerMicPermissionInterrupt", { context: "MicPromptPopUp" }));

export const MicPromptPopUp = () => {
  // The pop-up is shown only once, whatever the answer.
  useEffect(() => {
    // Dispatched on mount and not from a button, so that closing the pop-up any other way counts
    // too.
    dispatch(change("permissions/setMicPromptShown"));
  }, []);

  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesMic}
      heading={staticTr(t("Enable Mic"))}
      subheading={staticTr(t("Enable your mic so that you can talk and play games with friends 🎮"))}
      buttons={[
        { type: "primary", variant: "cta", label: staticTr(t("Enable Mic")), onPress: enableMic },
        { type: "helper", variant: "default", label: staticTr(t("Do it later")) },
      ]}
    />
  );
};
