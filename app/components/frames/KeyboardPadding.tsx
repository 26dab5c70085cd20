import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from "react-native";

export type KeyboardPaddingProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Leaves free at its bottom what the keyboard covers of it. */
export const KeyboardPadding = (props: KeyboardPaddingProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
