import { Easing } from "react-native-reanimated";

// Written as Bézier curves, the one form that a browser understands too.
export const cubicIn = Easing.bezier(0.32, 0, 0.67, 0);
export const cubicOut = Easing.bezier(0.33, 1, 0.68, 1);
