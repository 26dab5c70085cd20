import type { AccessibilityActionEvent, AccessibilityProps } from "react-native";

export type InnerAction = { label: string; onPress: () => void };

/**
 * For something pressable with buttons inside. A phone's screen reader takes it as one thing and never comes to
 * the buttons, but offers what they do as actions of the whole.
 */
export const innerActions = (
  actions: readonly InnerAction[],
): Pick<AccessibilityProps, "accessibilityActions" | "onAccessibilityAction"> => ({
  accessibilityActions: actions.map(({ label }) => ({ name: label, label })),
  onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) =>
    actions.find(({ label }) => label === actionName)?.onPress(),
});
