import LottieView, { type AnimationObject } from "lottie-react-native";
import type { StyleProp, ViewStyle } from "react-native";

export type { AnimationObject };
export type VectorAnimationProps = { animation: AnimationObject; style?: StyleProp<ViewStyle> };

/** Plays from the moment it shows, again and again. */
export const VectorAnimation = ({ animation, style }: VectorAnimationProps) => (
  <LottieView source={animation} autoPlay loop style={style} />
);
