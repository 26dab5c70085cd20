/*
 * Shows colour items as a horizontal row of swatches that act as radio buttons. The caller owns
 * the selection: a tap passes the whole item to setSelectedColor, and the mark moves on the next
 * render. Screen readers hear the last part of the item's asset path, such as "red".
 */
import { ScrollView, StyleSheet } from "react-native";
import type { AvatarItem } from "@/components/avatar/avatarItems";
import { GradientView } from "@/components/GradientView";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type ColorMenuProps = {
  colors: AvatarItem[];
  selectedColor: AvatarItem;
  setSelectedColor: (color: AvatarItem) => void;
};

/**
 * Gives the gradient the two colours it needs. One colour is used twice, so ["red"] becomes a
 * plain red fill; an empty list gives white, and entries after the second are ignored.
 */
const toGradient = ([first = palette.white, second = first]: string[]) => ({
  colors: [first, second] as const,
});

export const ColorMenu = ({ colors, selectedColor, setSelectedColor }: ColorMenuProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.menu}
    contentContainerStyle={styles.content}
  >
    {colors.map((color) => {
      // Compares ids, so the selected colour may be a different object from the one in the list.
      const isSelected = color.id === selectedColor.id;
      return (
        <TouchableOpacity
          key={color.id}
          accessibilityRole="radio"
          accessibilityLabel={color.assetRoute.at(-1)}
          aria-checked={isSelected}
          onPress={() => setSelectedColor(color)}
          hitSlop={touchMargin}
          style={[styles.swatch, isSelected && styles.selected]}
        >
          <GradientView gradient={toGradient(color.pickerColor)} style={styles.color} />
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

const touchMargin = { top: rel(8), bottom: rel(8), left: rel(4), right: rel(4) };

/**
 * The swatch of 36 around a colour of 28 leaves a rim of 4, which turns white on selection.
 */
const styles = StyleSheet.create({
  menu: { flexGrow: 0, flexShrink: 0, backgroundColor: palette.blackCurrant },
  content: { gap: rel(8), padding: rel(8) },
  swatch: {
    width: rel(36),
    height: rel(36),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: rel(4),
  },
  selected: { backgroundColor: palette.white },
  color: { width: rel(28), height: rel(28), borderRadius: rel(3) },
});
