import { PixelRatio, StyleSheet, Text, type TextProps } from "react-native";
import { get as getViewConfig } from "react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry";
import { NativeText } from "react-native/Libraries/Text/TextNativeComponent";
import { platform } from "@/platform/platform";
import { SMALLEST_FONT_SIZE } from "./textTypes";

export type PlatformTextProps = TextProps;

// Phones know a limit for texts that shrink, but React Native hands it on only when its list of attributes has it.
getViewConfig(NativeText).validAttributes.minimumFontSize = true;

/** A text that is smaller by itself would grow to the limit. */
const limitShrinking = (style: TextProps["style"]) => {
  const { fontSize = SMALLEST_FONT_SIZE } = StyleSheet.flatten(style) ?? {};
  const smallest = Math.min(fontSize, SMALLEST_FONT_SIZE);
  // Android counts in pixels here.
  return { minimumFontSize: platform.OS === "android" ? smallest * PixelRatio.get() : smallest };
};

/** The one text view under every text of the app. Its size never follows the system's setting. */
export const PlatformText = (props: PlatformTextProps) => (
  <Text
    lineBreakStrategyIOS="push-out"
    {...props}
    {...(props.adjustsFontSizeToFit && limitShrinking(props.style))}
    allowFontScaling={false}
  />
);
