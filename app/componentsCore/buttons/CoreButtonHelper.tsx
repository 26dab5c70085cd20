/*
 * Draws a button that is only a line of coloured text, with the colour taken from the variant. As
 * the box has no background, a disabled button shows its state by fading to an opacity of 0.4, and
 * it no longer reacts to presses.
 */
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

const colors = { default: "turquoise", danger: "red" } as const;

type CoreButtonHelperProps = {
  variant: keyof typeof colors;
  label: string;
  disabled?: boolean;
  onPress?: () => void;
};

export const CoreButtonHelper = ({ variant, label, disabled = false, onPress }: CoreButtonHelperProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.box, disabled && styles.disabled]}
  >
    <PlioText type="helper" color={colors[variant]} align="center">
      {label}
    </PlioText>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  box: { height: rel(48), alignItems: "center", justifyContent: "center" },
  disabled: { opacity: 0.4 },
});
