import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import WebView, { type WebViewNavigation } from "react-native-webview";
import type { EmbeddedWebViewProps } from "./embeddedWebView.types";
import { platform } from "./platform";

/**
 * Runs before the page's own scripts, and takes away what would disturb the room: the microphone, which Android would
 * give to the page because the app has it; on iPhones sounds that silence the people who talk; and dialogs, which
 * would cover the whole app.
 */
const firstScript = `
  for (const name of ["mediaDevices", "getUserMedia", "webkitGetUserMedia"]) delete Navigator.prototype[name];
  if (navigator.audioSession) navigator.audioSession.type = "ambient";
  window.alert = window.confirm = window.prompt = () => null;
  true;
`;

/** Null for addresses that are no web page with a host of its own, such as those that open another app. */
const getOrigin = (address: string) => {
  try {
    const { protocol, origin } = new URL(address);
    return /^https?:$/.test(protocol) ? origin : null;
  } catch {
    return null;
  }
};

const withoutHash = (address: string) => address.split("#", 1)[0];

/** Whether a page really loads: phones also report a page that only changes its own address. */
const isNewLoad = ({ url, loading, navigationType }: WebViewNavigation, before: string) =>
  platform.OS === "android"
    ? loading
    : navigationType === "reload" || !url.includes("#") || withoutHash(url) !== withoutHash(before);

/**
 * A web page that looks like a part of the app: it neither scrolls nor zooms, and may play sounds at once. It cannot
 * go to another host, nor open another app.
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
  /** iPhones also ask about frames inside the page that have no address of their own. */
  const mayLoad = ({ url: address, isTopFrame }: WebViewNavigation & { isTopFrame?: boolean }) =>
    isAtHome(address) || (isTopFrame === false && address.startsWith("about:"));
  const shownAddress = useRef("");
  const follow = (navigation: WebViewNavigation) => {
    // `mayLoad` does not stop everything: Android skips it for posted forms, and does not wait long for its answer.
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
      // Every address is listed, because the phone would open the others in another app. `mayLoad` decides instead.
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={mayLoad}
      setSupportMultipleWindows={false}
      onLoadStart={({ nativeEvent }) => follow(nativeEvent)}
      onLoad={({ nativeEvent }) => {
        // iPhones report an address that a script has changed only here.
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
