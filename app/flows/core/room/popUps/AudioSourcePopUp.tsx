import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { AudioMode } from "@/platform/audioMode";
import { skipTr, staticTr, t } from "@/translation/tr";
import { getAudioModeIcon } from "../components/getAudioModeIcon";
import { useAudioDevices } from "../roomHooks";

/** The choice of loudspeaker or headphones. The phone reports the change, and the engine follows. */
export const AudioSourcePopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesVoiceRoom}
    heading={staticTr(t("Audio Source"))}
    subheading={staticTr(t("Choose your audio source preference"))}
    buttons={useAudioDevices().map(({ uid, type, selected, displayName }): PopUpButton => ({
      type: "primary",
      variant: "default",
      icon: getAudioModeIcon(type),
      label: skipTr(displayName),
      checkmark: selected,
      onPress: () => AudioMode.setAudioDevice(uid),
    }))}
  />
);
