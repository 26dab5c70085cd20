import { Pressable, StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonIcon, type CoreButtonIconVariant } from "../buttons/CoreButtonIcon";
import { CoreNavIcon } from "@/components/icons/CoreNavIcon";
import type { IconName } from "@/components/icons/icons";

type CoreButtonRowProps = {
  variant: CoreButtonIconVariant;
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress?: () => void;
};

export const CoreButtonRow = ({ variant, icon, label, disabled = false, onPress }: CoreButtonRowProps) => (
  <Pressable
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed ? styles.pressed : disabled && styles.disabled]}
  >
    <View style={styles.icon}>
      <CoreButtonIcon variant={variant} icon={icon} size={rel(40)} />
    </View>
    <PlioText type="helperBold" colorType="light" numberOfLines={2} customStyle={styles.label}>
      {label}
    </PlioText>
    <CoreNavIcon icon="arrowSmall" direction="right" align="right" />
  </Pressable>
);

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
  // The row takes every tap.
  icon: { pointerEvents: "none" },
  label: { flex: 1 },
});
