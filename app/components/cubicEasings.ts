import { Easing } from "react-native-reanimated";

// Bézier curves, because browsers understand no other form of easing.
export const cubicIn = Easing.bezier(0.32, 0, 0.67, 0);
export const cubicOut = Easing.bezier(0.33, 1, 0.68, 1);
