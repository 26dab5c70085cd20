/*
 * Chooses at most one standing banner: a request for the microphone, or else advice to update the
 * web view. The choice combines the permission in the store, the caller's `checkMicPermission` and
 * a hook that tells whether an upgrade is recommended. Each banner is a `CoreAlert` in ERR mode
 * with its own action.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";
import { dispatch, request } from "@/requests/request";
import { openUrl } from "@/platform/links";
import { ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL } from "@/platform/webViewVersion";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { CoreAlert } from "./CoreAlert";
import { useCanOpenURL } from "./useCanOpenURL";
import { useIsWebViewUpgradeRecommended } from "./useIsWebViewUpgradeRecommended";

const askForMicrophone = () =>
  dispatch(request("permissions/triggerMicPermissionInterrupt", { context: "MicPromptBanner" }));

export const MicPromptBanner = () => (
  <CoreAlert
    mode="ERR"
    icon="mute"
    body={staticTr(t("Enable your mic so that your friends can talk to you"))}
    ctaLabel={staticTr(t("Enable Mic"))}
    onPress={askForMicrophone}
  />
);

// If the store does not open, the banner simply stays.
const openStorePage = () => void openUrl(ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL).catch(() => undefined);

export const WebViewUpgradeBanner = () => {
  // Until the store page is known to open, `onPress` is undefined and the banner shows its message
  // without being pressable.
  const canOpenStore = useCanOpenURL(ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL);
  return (
    <CoreAlert
      mode="ERR"
      icon="alert"
      body={staticTr(t("Update System WebView to play without crashes."))}
      ctaLabel={staticTr(t("Update"))}
      onPress={canOpenStore ? openStorePage : undefined}
    />
  );
};

type CoreScreensPersistentBannerProps = { checkMicPermission?: boolean; style?: StyleProp<ViewStyle> };

/** Asks the user to allow the microphone or to update the web view, whichever keeps them from playing well. */
export const CoreScreensPersistentBanner = ({
  checkMicPermission = false,
  style,
}: CoreScreensPersistentBannerProps) => {
  // Any status but "AUTHORIZED" counts as not allowed, "DENIED" among them. The selector returns a
  // boolean, so a change between two other statuses causes no redraw.
  const isMicrophoneAllowed = useTypedSelector((state) => state.appUser.micPermissionStatus === "AUTHORIZED");
  const needsNewerWebView = useIsWebViewUpgradeRecommended();
  const needsMicrophone = checkMicPermission && !isMicrophoneAllowed;
  // Returns before the wrapping view, so that the caller's `style`, a margin for example, takes up
  // no space when there is nothing to say.
  if (!needsMicrophone && !needsNewerWebView) return null;
  // The microphone wins when both are needed. The web view's banner can follow once the permission
  // is granted.
  return <View style={style}>{needsMicrophone ? <MicPromptBanner /> : <WebViewUpgradeBanner />}</View>;
};
