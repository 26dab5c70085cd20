import { AccessibilityInfo } from "react-native";

/** For texts that appear by themselves. They need the role "alert" too, for browsers. */
export const readOut = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
