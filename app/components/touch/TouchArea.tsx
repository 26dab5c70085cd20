import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

type TouchAreaProps = { onTouch: () => void; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Hears of every touch once the finger has left, also of those that something inside has taken. */
export const TouchArea = ({ onTouch, ...viewProps }: TouchAreaProps) => (
  <View {...viewProps} onTouchEnd={onTouch} />
);
