import LottieView, { type AnimationObject } from "lottie-react-native";
import type { StyleProp, ViewStyle } from "react-native";

export type { AnimationObject };
export type VectorAnimationProps = {
  animation: AnimationObject;
  /** Plays to its end and stops there. */
  once?: boolean;
  /** In milliseconds. Default: as long as the animation was drawn for. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

export const VectorAnimation = ({ animation, once = false, duration, style }: VectorAnimationProps) => (
  <LottieView
    source={animation}
    autoPlay
    loop={!once}
    duration={duration}
    renderMode="HARDWARE"
    style={style}
  />
);
