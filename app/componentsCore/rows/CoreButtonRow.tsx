/*
 * Draws a pressable row with a round icon, a label of at most two lines and an arrow that points
 * right. It keeps no state: `Pressable` tells the style function whether the row is held down.
 */
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { IconDisc, type CoreButtonIconVariant } from "../buttons/CoreButtonIcon";
import { CoreNavIcon } from "@/components/icons/CoreNavIcon";
import type { IconName } from "@/components/icons/icons";
import { Pressable } from "@/components/touch/touchables";

type CoreButtonRowProps = {
  variant: CoreButtonIconVariant;
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * `pressed` is tested first, so the two extra styles never apply together. For an enabled row at
 * rest the expression gives false, which React Native skips in a style array.
 */
export const CoreButtonRow = ({ variant, icon, label, disabled = false, onPress }: CoreButtonRowProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed ? styles.pressed : disabled && styles.disabled]}
  >
    <IconDisc variant={variant} icon={icon} size={rel(40)} />
    <PlioText type="helperBold" colorType="light" numberOfLines={2} customStyle={styles.label}>
      {label}
    </PlioText>
    <CoreNavIcon icon="arrowSmall" direction="right" align="right" />
  </Pressable>
);

/**
 * `label` takes the width left over by the disc and the arrow, so the arrow stays at the right
 * edge however short the label is.
 */
const styles = StyleSheet.create({
  row: {
    height: rel(64),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    paddingHorizontal: rel(16),
    backgroundColor: palette.white10,
  },
  pressed: { backgroundColor: palette.white20 },
  disabled: { opacity: 0.4 },
  label: { flex: 1 },
});
