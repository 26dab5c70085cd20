import { useEffect } from "react";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { dispatch } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";

const enableMic = () =>
  dispatch({ type: "permissions/triggerMicPermissionInterrupt", status: "RUN", context: "MicPromptPopUp" });

export const MicPromptPopUp = () => {
  // However it is answered, it does not come again.
  useEffect(() => {
    dispatch({ type: "permissions/setMicPromptShown" });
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
