/*
 * Pads its bottom by the part that the soft keyboard covers, so that the children stay visible.
 */
import type { ReactNode } from "react";
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from "react-native";

export type KeyboardPaddingProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

export const KeyboardPadding = (props: KeyboardPaddingProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);
