/*
 * Draws a sideways scrolling row of rounded tabs and highlights the selected one. It keeps no
 * state: a tap only reports the id, and the highlight moves when the caller passes another
 * `selectedItemId`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { TintedImage } from "@/components/images/TintedImage";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type Item<Id> = { id: Id; label: string; image?: string };
type MenuItemProps<Id> = { item: Item<Id>; isSelected: boolean; onSelect: (id: Id) => void };

/**
 * The comma in `<Id,>` keeps TSX from reading the type parameter as a tag. The hit slop adds 8
 * above and below a height of 32, which makes a touch area of 48 before scaling.
 */
const MenuItem = <Id,>({ item: { id, label, image }, isSelected, onSelect }: MenuItemProps<Id>) => (
  <TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isSelected}
    onPress={() => onSelect(id)}
    hitSlop={{ top: rel(8), bottom: rel(8) }}
    style={[styles.item, isSelected && styles.selected]}
  >
    {image && (
      <View style={[styles.disc, isSelected && styles.litDisc]}>
        <TintedImage
          source={{ uri: image }}
          tintColor={isSelected ? palette.nightfall : palette.white}
          style={styles.image}
        />
      </View>
    )}
    <PlioText type="helper" colorType="light">
      {label}
    </PlioText>
  </TouchableOpacity>
);

type MenuProps<Id> = { items: Item<Id>[]; selectedItemId: Id | undefined; onSelect: (id: Id) => void };

/**
 * The id also serves as the React key, hence string or number. An undefined `selectedItemId`
 * highlights nothing.
 */
export const Menu = <Id extends string | number>({ items, selectedItemId, onSelect }: MenuProps<Id>) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    removeClippedSubviews={canUseRemoveClippedSubviews}
    style={styles.menu}
    contentContainerStyle={styles.items}
  >
    {items.map((item) => (
      <MenuItem key={item.id} item={item} isSelected={item.id === selectedItemId} onSelect={onSelect} />
    ))}
  </ScrollView>
);

const HEIGHT = rel(32);
/**
 * The outer size of the disc. The image inside is smaller by the padding on both sides, 18 - 2 * 2
 * = 14 before scaling, so half of this size as the radius gives a circle.
 */
const IMAGE_SIZE = rel(18);

/**
 * Without `flexGrow: 0` the scroll view would take up free height in the panel and push the
 * messages down.
 */
const styles = StyleSheet.create({
  menu: { flexGrow: 0, flexShrink: 0 },
  items: { gap: rel(4), marginTop: rel(12), marginBottom: rel(20), paddingHorizontal: rel(16) },
  item: {
    height: HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: rel(5),
    paddingHorizontal: rel(12),
    borderRadius: HEIGHT / 2,
  },
  selected: { backgroundColor: palette.white15 },
  disc: { padding: rel(2), borderRadius: IMAGE_SIZE / 2 },
  litDisc: { backgroundColor: palette.white },
  image: { width: IMAGE_SIZE - 2 * rel(2), height: IMAGE_SIZE - 2 * rel(2) },
});
