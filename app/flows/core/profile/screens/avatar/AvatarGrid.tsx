/*
 * Lays out avatar items in a grid of round previews, each pressed to choose its item. The cells
 * arrive ready made, with the avatar to draw and the selected and bought marks, and a press hands
 * the whole cell back to the parent; the grid keeps no selection of its own. Row positions are
 * worked out beforehand from the cells, so the list can scroll without measuring them.
 */
import { useMemo } from "react";
import { FlatList, Image, StyleSheet, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { GemCost, gemCostHeight } from "@/flows/core/gems/GemCost";
import { staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";
import { calculateRowLayouts, cellSizes, numColumns, type AvatarGridCell } from "./avatarCells";

type CellProps = {
  /**
   * Also what onChoose gets back, so the parent need not look the item up again.
   */
  cell: AvatarGridCell;
  /** Shows only the face. */
  isCloseUp: boolean;
  onChoose: (cell: AvatarGridCell) => void;
};

/**
 * Draws one preview. A price of 0 is treated like no price, and the row under the picture is then
 * left out. A priced item shows either its cost or, once bought, an icon in its place; both sit in
 * a box of the same height.
 */
const Cell = ({ cell, isCloseUp, onChoose }: CellProps) => {
  // The avatar to draw is nextAvatar; plain avatar, used for the size below, is the module's
  // constant for the width of the picture.
  const { item, name, selected, nextAvatar, bought } = cell;
  return (
    <Animated.View entering={FadeIn} style={styles.cell}>
      <TouchableOpacity
        accessibilityRole="radio"
        accessibilityLabel={name ?? staticTr(t("None"))}
        aria-checked={selected}
        onPress={() => onChoose(cell)}
        style={[styles.button, selected && styles.selected]}
      >
        <View style={styles.window}>
          <PlioAvatar
            avatar={nextAvatar}
            composite
            size={isCloseUp ? closeUp : avatar}
            customStyle={isCloseUp && styles.closeUp}
          />
        </View>
      </TouchableOpacity>
      {item?.gemCost ? (
        <View style={styles.price}>
          {bought ? (
            <Image source={nativeAssets.iconGemBought} style={styles.bought} />
          ) : (
            <GemCost gems={item.gemCost} />
          )}
        </View>
      ) : null}
    </Animated.View>
  );
};

type AvatarGridProps = {
  cells: AvatarGridCell[];
  isCloseUp?: boolean;
  onChoose: CellProps["onChoose"];
  /** The height of what covers the lower end of the list. */
  bottomInset: number;
};

/** All items of a category. Each cell shows the user's avatar wearing the item. */
export const AvatarGrid = ({ cells, isCloseUp = false, onChoose, bottomInset }: AvatarGridProps) => {
  // The larger of the safe area and rel(24) is kept free under the last row, and bottomInset is
  // added to it, so the last row can be scrolled clear of whatever covers the list.
  const { bottom } = useSafeAreaInsets();
  // With several columns, FlatList asks for layouts by row index, not by cell index, so this array
  // must hold one entry per row. The layouts have to agree with the styles below, or rows are
  // placed wrongly while scrolling. An index past the end gets a zero layout.
  const rows = useMemo(() => calculateRowLayouts(cells), [cells]);
  return (
    <FlatList
      data={cells}
      numColumns={numColumns}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <Cell cell={item} isCloseUp={isCloseUp} onChoose={onChoose} />}
      getItemLayout={(_cells, index) => rows[index] ?? { length: 0, offset: 0, index }}
      ItemSeparatorComponent={Gap}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={7}
      showsVerticalScrollIndicator={false}
      style={styles.grid}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, rel(24)) + bottomInset }]}
    />
  );
};

const Gap = () => <View style={styles.gap} />;

const { avatar, border, gap, margin, rowGap } = cellSizes;
/**
 * A close-up is drawn at twice the window's size and clipped by it. With a window of 80 the
 * picture is 160 wide: marginLeft is (80 - 160) / 2 = -40, which centres it, and marginTop is 40 -
 * 0.47 * 160 = -35.2, which puts the point 47% down the picture in the middle of the window.
 */
const closeUp = 2 * avatar;
/**
 * Border and margin count on both sides. The left padding of the content is half of what the
 * columns leave over: with a width of 400 and 4 columns of 90, (400 - 360) / 2 = 20.
 */
const CELL_WIDTH = avatar + 2 * (border + margin);

const styles = StyleSheet.create({
  grid: { flex: 1 },
  content: { paddingTop: rowGap / 2, paddingLeft: (wp(100) - numColumns * CELL_WIDTH) / 2 },
  gap: { height: rowGap },
  // Narrower on a phone that was folded since the start of the app, so that no column is off the screen.
  cell: { width: CELL_WIDTH, flexShrink: 1, alignItems: "center", gap },
  button: { borderWidth: border, borderColor: palette.transparent, borderRadius: avatar / 2 + border },
  window: { width: avatar, height: avatar, borderRadius: avatar / 2, overflow: "hidden" },
  /** The face is a little above the middle of the figure. */
  closeUp: { marginLeft: (avatar - closeUp) / 2, marginTop: avatar / 2 - 0.47 * closeUp },
  selected: { borderColor: palette.white },
  price: { height: gemCostHeight, alignItems: "center", justifyContent: "center" },
  bought: { width: rel(16), height: rel(16) },
});
