/*
 * Draws one choice of a filter as a pill, which is filled while it is active. The parent holds the
 * selection and passes it in as `active`; screen readers hear a radio button that is checked or
 * not.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type FilterTabProps = { label: string; active?: boolean; onPress?: () => void };

/**
 * Enlarges the touch area above and below the button, which is only `rel(32)` high. The sides get
 * nothing, so that neighbouring tabs do not take each other's taps.
 */
const touchMargin = { top: rel(8), bottom: rel(8), left: 0, right: 0 };

export const FilterTab = ({ label, active = false, onPress }: FilterTabProps) => (
  <View style={[styles.pill, active && styles.active]}>
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={active}
      onPress={onPress}
      hitSlop={touchMargin}
      style={styles.button}
    >
      <PlioText type="helper" colorType="light" align="center">
        {label}
      </PlioText>
    </TouchableOpacity>
  </View>
);

/**
 * `flex: 1` gives tabs that stand side by side equal widths, whatever the length of their labels.
 */
const styles = StyleSheet.create({
  pill: { flex: 1, borderRadius: rel(16) },
  active: { backgroundColor: palette.purpleHeart },
  button: { width: "100%", height: rel(32), justifyContent: "center" },
});
