import type { AccessibilityProps } from "react-native";

/**
 * A browser shows the buttons inside by themselves, but none of its buttons may hold another: the whole is a plain
 * element that plays the part. Said once, the role would make a button of it.
 */
export const innerActions = (_actions: readonly unknown[]): Pick<AccessibilityProps, "role"> => ({
  role: "button button" as "button",
});
