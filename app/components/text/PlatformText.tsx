import { PixelRatio, StyleSheet, Text, type TextProps } from "react-native";
import { get as getViewConfig } from "react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry";
import { NativeText } from "react-native/Libraries/Text/TextNativeComponent";
import { platform } from "@/platform/platform";
import { SMALLEST_FONT_SIZE } from "./textTypes";

export type PlatformTextProps = TextProps;

// Phones support a smallest size for texts that shrink, but React Native only passes attributes on that are listed.
getViewConfig(NativeText).validAttributes.minimumFontSize = true;

/** The limit must not be above the text's own size: the text would grow to it. */
const limitShrinking = (style: TextProps["style"]) => {
  const { fontSize = SMALLEST_FONT_SIZE } = StyleSheet.flatten(style) ?? {};
  const smallest = Math.min(fontSize, SMALLEST_FONT_SIZE);
  // Android counts in pixels here.
  return { minimumFontSize: platform.OS === "android" ? smallest * PixelRatio.get() : smallest };
};

/** The view that draws every text of the app. It ignores the font size set in the phone's settings. */
export const PlatformText = (props: PlatformTextProps) => (
  <Text
    lineBreakStrategyIOS="push-out"
    {...props}
    {...(props.adjustsFontSizeToFit && limitShrinking(props.style))}
    allowFontScaling={false}
  />
);
