/*
 * Lays the tiles out in three columns inside the screen's own scrolling list. Scrolling is
 * switched off here, so the outer list moves the tiles.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { rel } from "@/components/tokens/sizes";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import { GamesListEmpty } from "@/flows/core/games/search/GamesListEmpty";
import { wp } from "@/utils/screenPercentages";
import { MatchingGameItem, matchingGameItemSize } from "./MatchingGameItem";

const COLUMNS = 3;
const ROW_GAP = rel(16);
/**
 * The space left beside three tiles and the side padding of `rel(16)`, shared by two gaps. With a
 * width of 360, tiles of 100 and a padding of 16 it is (360 - 300 - 32) / 2 = 14.
 */
const columnGap = (wp(100) - COLUMNS * matchingGameItemSize - 2 * rel(16)) / (COLUMNS - 1);

/**
 * One row plus the gap below it; `Gap` must keep the same height, or the computed offsets drift.
 */
const getItemLayout = fixedItemLayout(matchingGameItemSize + ROW_GAP);

const Gap = () => <View style={styles.gap} />;

export const MatchingGameList = ({ games }: { games: GameRecord[] }) => (
  <FlatList
    data={games}
    numColumns={COLUMNS}
    keyExtractor={({ gameId }) => String(gameId)}
    renderItem={({ item }) => <MatchingGameItem game={item} />}
    getItemLayout={getItemLayout}
    ItemSeparatorComponent={Gap}
    ListEmptyComponent={<GamesListEmpty condensed />}
    columnWrapperStyle={styles.row}
    scrollEnabled={false}
    initialNumToRender={5}
    maxToRenderPerBatch={3}
    windowSize={11}
    keyboardShouldPersistTaps="handled"
  />
);

const styles = StyleSheet.create({ row: { gap: columnGap }, gap: { height: ROW_GAP } });
