/*
 * Shows the avatar categories as a horizontal row of icon tabs. It holds no state: the caller
 * passes the selected entry, a tap hands the tapped entry back, and the highlight moves when the
 * caller renders again with it.
 */
import { ScrollView, StyleSheet } from "react-native";
import { TintedImage } from "@/components/images/TintedImage";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { categories, type AvatarEditorCategory } from "./avatarCategories";

type CategoryMenuProps = {
  selectedCategory: AvatarEditorCategory;
  setSelectedCategory: (category: AvatarEditorCategory) => void;
};

export const CategoryMenu = ({ selectedCategory, setSelectedCategory }: CategoryMenuProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.menu}
    contentContainerStyle={styles.content}
  >
    {categories.map((entry) => {
      // Compares by reference, so the caller must pass an object out of categories itself; an
      // equal copy would leave no tab selected.
      const isSelected = entry === selectedCategory;
      return (
        <TouchableOpacity
          key={entry.category}
          accessibilityRole="tab"
          accessibilityLabel={staticTr(t(entry.name))}
          aria-selected={isSelected}
          onPress={() => setSelectedCategory(entry)}
          hitSlop={touchMargin}
          style={[styles.tab, isSelected && styles.selected]}
        >
          <TintedImage
            source={entry.icon}
            tintColor={isSelected ? "#020202" : "#CAAEE6"}
            style={styles.icon}
          />
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

const SIZE = rel(36);
/**
 * Reaches 4 to each side, half of the gap of 8, so that the touch areas of neighbouring tabs meet
 * without overlapping.
 */
const touchMargin = { top: rel(8), bottom: rel(8), left: rel(4), right: rel(4) };

/**
 * A ScrollView grows to fill its parent by default; with flexGrow 0 the menu stays as tall as its
 * tabs.
 */
const styles = StyleSheet.create({
  menu: { flexGrow: 0, flexShrink: 0 },
  content: { gap: rel(8), padding: rel(8) },
  tab: { borderRadius: rel(4) },
  selected: { backgroundColor: palette.white },
  icon: { width: SIZE, height: SIZE },
});
