import { useCallback, useLayoutEffect, useRef } from "react";
import { StyleSheet, Text, type TextLayoutEvent, type TextProps, type TextStyle } from "react-native";
import { fitText, textLines } from "./fitText.web";

export type PlatformTextProps = TextProps;

/** Measures the text after each drawing and each change of its box. */
const MeasuredText = ({ adjustsFontSizeToFit, onTextLayout, ...props }: PlatformTextProps) => {
  const { numberOfLines, onLayout } = props;
  const { fontSize = 14, lineHeight = 1.3 * fontSize } = StyleSheet.flatten(props.style) ?? {};
  const ref = useRef<Text>(null);
  const reported = useRef("");

  const measure = useCallback(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    if (adjustsFontSizeToFit) fitText(element, { fontSize, lineHeight, numberOfLines });
    if (!onTextLayout) return;
    const lines = textLines(element);
    const report = JSON.stringify(lines);
    if (report === reported.current) return;
    reported.current = report;
    onTextLayout({ nativeEvent: { lines } } as unknown as TextLayoutEvent);
  }, [adjustsFontSizeToFit, fontSize, lineHeight, numberOfLines, onTextLayout]);

  useLayoutEffect(measure);

  return (
    <Text
      {...props}
      ref={ref}
      onLayout={(event) => {
        measure();
        onLayout?.(event);
      }}
    />
  );
};

/** CSS in place of the phones' `textBreakStrategy`. Both values leave no word alone on the last line. */
const wraps = {
  balanced: { textWrapStyle: "balance" } as TextStyle,
  others: { textWrapStyle: "pretty" } as TextStyle,
};

export const PlatformText = ({ textBreakStrategy, style, ...props }: PlatformTextProps) => {
  const TextView = props.adjustsFontSizeToFit || props.onTextLayout ? MeasuredText : Text;
  const wrap = textBreakStrategy === "balanced" ? wraps.balanced : wraps.others;
  // As on phones, texts can be selected only if the caller allows it.
  return <TextView selectable={false} {...props} style={[wrap, style]} />;
};
