import type { AccessibilityActionEvent, AccessibilityProps } from "react-native";

export type InnerAction = { label: string; onPress: () => void };

/**
 * For a pressable element with buttons inside. A phone's screen reader treats it as a single element and cannot reach
 * the buttons. With these props it offers their functions as actions of the outer element.
 */
export const innerActions = (
  actions: readonly InnerAction[],
): Pick<AccessibilityProps, "accessibilityActions" | "onAccessibilityAction"> => ({
  accessibilityActions: actions.map(({ label }) => ({ name: label, label })),
  onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) =>
    actions.find(({ label }) => label === actionName)?.onPress(),
});
