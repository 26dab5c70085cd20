import { useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import WebView from "react-native-webview";
import type { EmbeddedWebViewProps } from "./embeddedWebView.types";

/** Android would hand the page the microphone that the app has for talking. The games' host forbids it as well. */
const withoutCapture = `
  Object.defineProperty(navigator, "mediaDevices", { value: undefined });
  navigator.getUserMedia = navigator.webkitGetUserMedia = undefined;
  true;
`;

/** A page that fills its place like a part of the app: it neither scrolls nor zooms, and may play sounds at once. */
export const EmbeddedWebView = ({
  ref,
  url,
  onMessage,
  onLoadStart,
  onLoadError,
  onHttpError,
  onProcessEnd,
  onTouchActivity,
}: EmbeddedWebViewProps) => {
  const webView = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ postMessage: (text) => webView.current?.postMessage(text) }), []);
  return (
    <WebView
      ref={webView}
      source={{ uri: url }}
      style={styles.page}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onLoadStart={onLoadStart}
      onError={({ nativeEvent }) => onLoadError(nativeEvent)}
      onHttpError={({ nativeEvent }) => onHttpError(nativeEvent)}
      onContentProcessDidTerminate={({ nativeEvent }) => onProcessEnd("IOS_TERMINATED", nativeEvent)}
      onRenderProcessGone={({ nativeEvent }) => onProcessEnd("ANDROID_RENDER_PROCESS_GONE", nativeEvent)}
      onTouchStart={onTouchActivity}
      onTouchMove={onTouchActivity}
      injectedJavaScriptBeforeContentLoaded={withoutCapture}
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
