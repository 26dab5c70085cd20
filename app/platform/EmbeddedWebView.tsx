import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import WebView, { type WebViewNavigation } from "react-native-webview";
import type { EmbeddedWebViewProps } from "./embeddedWebView.types";
import { platform } from "./platform";

/**
 * Android would hand the page the microphone that the app has for talking. The games' host forbids it as well.
 * On an iPhone a page that plays a file would silence the people who talk. A dialog would lie above the whole app.
 */
const firstScript = `
  for (const name of ["mediaDevices", "getUserMedia", "webkitGetUserMedia"]) delete Navigator.prototype[name];
  if (navigator.audioSession) navigator.audioSession.type = "ambient";
  window.alert = window.confirm = window.prompt = () => null;
  true;
`;

/** Null for other apps, and for pages without a host of their own: nobody forbids those the microphone. */
const getOrigin = (address: string) => {
  try {
    const { protocol, origin } = new URL(address);
    return /^https?:$/.test(protocol) ? origin : null;
  } catch {
    return null;
  }
};

const withoutHash = (address: string) => address.split("#", 1)[0];

/** Phones also tell of a page that only changes its own address. */
const isNewLoad = ({ url, loading, navigationType }: WebViewNavigation, before: string) =>
  platform.OS === "android"
    ? loading
    : navigationType === "reload" || !url.includes("#") || withoutHash(url) !== withoutHash(before);

/**
 * A page that fills its place like a part of the app: it neither scrolls nor zooms, and may play sounds at once. It
 * stays with its host, and opens nothing else.
 */
export const EmbeddedWebView = ({
  ref,
  url,
  onMessage,
  onLoadStart,
  onLoad,
  onLoadError,
  onHttpError,
  onProcessEnd,
  onLeave,
  onTouchActivity,
}: EmbeddedWebViewProps) => {
  const webView = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ postMessage: (text) => webView.current?.postMessage(text) }), []);

  const isAtHome = (address: string) => {
    const origin = getOrigin(address);
    return origin !== null && origin === getOrigin(url);
  };
  /** An iPhone also asks about frames that the page fills itself. */
  const mayLoad = ({ url: address, isTopFrame }: WebViewNavigation & { isTopFrame?: boolean }) =>
    isAtHome(address) || (isTopFrame === false && address.startsWith("about:"));
  const shownAddress = useRef("");
  const follow = (navigation: WebViewNavigation) => {
    // Android does not ask about forms that are posted, and takes a late answer for a yes.
    if (!isAtHome(navigation.url)) return onLeave(navigation);
    if (isNewLoad(navigation, shownAddress.current)) onLoadStart();
    shownAddress.current = navigation.url;
  };

  return (
    <WebView
      ref={webView}
      source={{ uri: url }}
      style={styles.page}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      // What is not on this list, the phone would open in another app.
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={mayLoad}
      setSupportMultipleWindows={false}
      onLoadStart={({ nativeEvent }) => follow(nativeEvent)}
      onLoad={({ nativeEvent }) => {
        // On an iPhone this alone tells of an address that a script has written.
        shownAddress.current = nativeEvent.url;
        onLoad();
      }}
      onError={({ nativeEvent }) => onLoadError(nativeEvent)}
      onHttpError={({ nativeEvent }) => onHttpError(nativeEvent)}
      onContentProcessDidTerminate={({ nativeEvent }) => onProcessEnd("IOS_TERMINATED", nativeEvent)}
      onRenderProcessGone={({ nativeEvent }) => onProcessEnd("ANDROID_RENDER_PROCESS_GONE", nativeEvent)}
      onTouchStart={onTouchActivity}
      onTouchMove={onTouchActivity}
      injectedJavaScriptBeforeContentLoaded={firstScript}
      injectedJavaScriptBeforeContentLoadedForMainFrameOnly={false}
      mediaCapturePermissionGrantType="deny"
      mediaPlaybackRequiresUserAction={false}
      allowsInlineMediaPlayback
      scrollEnabled={false}
      nestedScrollEnabled={false}
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      setBuiltInZoomControls={false}
      textZoom={100}
      contentMode="mobile"
      autoManageStatusBarEnabled={false}
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "black" } });
