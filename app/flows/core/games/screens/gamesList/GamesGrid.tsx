import { useAtomValue } from "jotai";
import type { ReactElement } from "react";
import { FlatList, StyleSheet, View, type RefreshControlProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import { gameItemHeight, gameItemWidth } from "../../cards/cardSizes";
import { GameItem } from "../../cards/GameItem";
import type { GameRecord } from "../../gameRecord";
import { GameItemSkeleton } from "./GameItemSkeleton";
import { gridGeometry, listRowGap } from "./gridGeometry";

type Entry = GameRecord | { gameId: number; skeleton: true };

const skeletons: Entry[] = Array.from({ length: 12 }, () => ({ gameId: Math.random(), skeleton: true }));

const getItemLayout = (_entries: unknown, row: number) => ({
  length: gameItemHeight + listRowGap,
  offset: row * (gameItemHeight + listRowGap),
  index: row,
});

/** The last row, too, begins at the left. */
const rowWidth = (columns: number, gap: number) => columns * gameItemWidth + (columns - 1) * gap;

const Gap = () => <View style={styles.gap} />;

type GamesGridProps = {
  /** Null while they are loading. */
  games: GameRecord[] | null;
  header?: ReactElement;
  empty?: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
};

/** Small cards in columns, as many as the screen has room for. */
export const GamesGrid = ({ games, header, empty, refreshControl }: GamesGridProps) => {
  const { bottom } = useSafeAreaInsets();
  const orientation = useAtomValue(orientationAnyLandscapeAtom) ? "landscape" : "portrait";
  const { columns, columnGap } = gridGeometry[orientation];
  return (
    <FlatList<Entry>
      // A list cannot change its columns.
      key={orientation}
      data={games ?? skeletons}
      numColumns={columns}
      keyExtractor={({ gameId }) => String(gameId)}
      getItemLayout={getItemLayout}
      renderItem={({ item, index }) =>
        "skeleton" in item ? <GameItemSkeleton /> : <GameItem game={item} index={index} />
      }
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      refreshControl={refreshControl}
      columnWrapperStyle={[styles.row, { gap: columnGap, width: rowWidth(columns, columnGap) }]}
      contentContainerStyle={{ paddingTop: rel(16), paddingBottom: Math.max(bottom, rel(24)) }}
      initialNumToRender={4}
      maxToRenderPerBatch={3}
      windowSize={10}
      removeClippedSubviews={canUseRemoveClippedSubviews}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    />
  );
};

const styles = StyleSheet.create({
  row: { alignSelf: "center" },
  gap: { height: listRowGap },
});
