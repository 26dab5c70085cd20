import type { AccessibilityProps } from "react-native";

/**
 * In a browser, screen readers reach the buttons inside, but an HTML button must not contain another one. The doubled
 * role gives a plain element that counts as a button; with a single "button" it would become an HTML button.
 */
export const innerActions = (_actions: readonly unknown[]): Pick<AccessibilityProps, "role"> => ({
  role: "button button" as "button",
});
