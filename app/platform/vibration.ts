import { Vibration } from "react-native";

/** One buzz of that many milliseconds. */
export const vibrate = (milliseconds: number): void => Vibration.vibrate(milliseconds);
