import { Easing } from "react-native-reanimated";

// Quadratic curves, written as Bézier curves because browsers support only these.
export const easingOut = Easing.bezier(0.5, 1, 0.89, 1);
export const easingInOut = Easing.bezier(0.45, 0, 0.55, 1);
