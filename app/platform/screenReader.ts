import { AccessibilityInfo } from "react-native";

/** For what appears by itself, beside its role of an alert. */
export const readOut = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
