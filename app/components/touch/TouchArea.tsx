import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

type TouchAreaProps = { onTouch: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Calls `onTouch` at the end of every touch, also if a button inside has handled it. */
export const TouchArea = ({ onTouch, ...viewProps }: TouchAreaProps) => (
  <View {...viewProps} onTouchEnd={onTouch} />
);
