/*
 * Draws a pill with a category's name, which serves as a tab or as a plain heading. Selection
 * decides its look: the selected pill is filled with `color` and may show an icon, the others have
 * white text and no fill. A selected tab is also disabled, so pressing it again does nothing.
 */
import { StyleSheet, View, type LayoutChangeEvent } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PlioText } from "@/components/PlioText";
import type { PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type CategoryTabProps = {
  selected: boolean;
  color: string;
  label: string;
  /**
   * Drawn only while selected, so a tab with an icon changes its width when the selection moves.
   */
  icon?: IconName;
  selectedTextColor?: PaletteColor;
  /** Without it the tab is only a heading. */
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export const CategoryTab = ({
  selected,
  color,
  label,
  icon,
  selectedTextColor = "nightfall",
  onPress,
  onLayout,
}: CategoryTabProps) => (
  <View onLayout={onLayout}>
    <TouchableOpacity
      accessibilityRole={onPress ? "tab" : "header"}
      aria-selected={selected}
      disabled={selected || !onPress}
      onPress={onPress}
      hitSlop={{ top: rel(8), bottom: rel(8) }}
      style={[styles.pill, selected && { backgroundColor: color }]}
    >
      {selected && icon && <CoreIcon icon={icon} size={rel(16)} color="nightfall" />}
      <PlioText type="smallBold" color={selected ? selectedTextColor : "white"} numberOfLines={1}>
        {label}
      </PlioText>
    </TouchableOpacity>
  </View>
);

/**
 * The radius is half the height, which makes the ends round. `alignSelf` keeps the pill as wide as
 * its content instead of stretching it.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    gap: rel(5),
    height: rel(32),
    borderRadius: rel(16),
    paddingHorizontal: rel(12),
  },
});
