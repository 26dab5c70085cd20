import { useEffect, useState } from "react";
import { View } from "react-native";
import { onKeyboardHeightChange } from "@/platform/keyboard";
import type { KeyboardPaddingProps } from "./KeyboardPadding";

/** A browser has no soft keyboard, but tests can report one. It always covers the bottom of the screen. */
export const KeyboardPadding = ({ children, style }: KeyboardPaddingProps) => {
  const [height, setHeight] = useState(0);
  useEffect(() => onKeyboardHeightChange(setHeight), []);
  return <View style={[style, { paddingBottom: height }]}>{children}</View>;
};
