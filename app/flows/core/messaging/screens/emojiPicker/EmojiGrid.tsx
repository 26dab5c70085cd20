import { memo } from "react";
import { FlatList, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import type { EmojiCategory } from "./emojisByCategory";

type CellProps = { emoji: string; isSelected: boolean; onChoose: (emoji: string) => void };

const Cell = memo(function Cell({ emoji, isSelected, onChoose }: CellProps) {
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={emoji}
      aria-checked={isSelected}
      onPress={() => onChoose(emoji)}
      style={[styles.cell, isSelected && styles.selected]}
    >
      <CoreGroupAvatar emoji={emoji} size={EMOJI_SIZE} noBackground useLocalEmojiAssets />
    </TouchableOpacity>
  );
});

type EmojiGridProps = Pick<EmojiCategory, "emojis"> & {
  selectedEmoji: string | undefined;
  onChoose: (emoji: string) => void;
};

/** Opens scrolled to the chosen emoji. */
export const EmojiGrid = ({ emojis, selectedEmoji, onChoose }: EmojiGridProps) => {
  const { bottom } = useSafeAreaInsets();
  const selectedRow = Math.floor(emojis.findIndex(({ emoji }) => emoji === selectedEmoji) / COLUMNS);
  return (
    <FlatList
      data={emojis}
      numColumns={COLUMNS}
      initialScrollIndex={Math.max(0, selectedRow - ROWS_ABOVE)}
      keyExtractor={({ unified }) => unified}
      renderItem={({ item: { emoji } }) => (
        <Cell emoji={emoji} isSelected={emoji === selectedEmoji} onChoose={onChoose} />
      )}
      getItemLayout={getItemLayout}
      initialNumToRender={14}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      style={styles.grid}
      contentContainerStyle={{ paddingBottom: Math.max(bottom, rel(16)) }}
    />
  );
};

const COLUMNS = 7;
const ROWS_ABOVE = 3;
const CELL_SIZE = rel(49);
const getItemLayout = fixedItemLayout(CELL_SIZE);
const EMOJI_SIZE = rel(34);

const styles = StyleSheet.create({
  grid: { flex: 1, marginHorizontal: rel(16) },
  cell: {
    width: CELL_SIZE,
    // Narrower on a phone that was folded since the start of the app, so that no column is off the screen.
    flexShrink: 1,
    height: CELL_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: rel(12),
    borderColor: palette.transparent,
  },
  selected: { borderColor: palette.white, backgroundColor: palette.white15 },
});
