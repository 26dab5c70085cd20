import { Text, type TextProps } from "react-native";

export type PlatformTextProps = TextProps;

/** The one text view under every text of the app. Its size never follows the system's setting. */
export const PlatformText = (props: PlatformTextProps) => (
  <Text lineBreakStrategyIOS="push-out" {...props} allowFontScaling={false} />
);
