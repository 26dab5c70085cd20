/*
 * Lays out games in a centred grid, with three columns in portrait and as many as fit in
 * landscape. The sizes are computed once, when the module loads, and gridGeometry holds a set for
 * each orientation; GamesGrid picks one through the orientation atom. Null games show skeletons,
 * an empty array the empty element.
 */
import { useAtomValue } from "jotai";
import type { ReactElement } from "react";
import { FlatList, StyleSheet, View, type RefreshControlProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { platform } from "@/platform/platform";
import { hp, wp } from "@/utils/screenPercentages";
import { gameItemFrame, gameItemHeight, gameItemWidth } from "../../cards/cardSizes";
import { GameItem } from "../../cards/GameItem";
import type { GameRecord } from "../../gameRecord";

type Entry = GameRecord | { gameId: number; skeleton: true };

/**
 * Made once, so the random keys stay the same between renders. Twelve fill four rows of three.
 */
const skeletons: Entry[] = Array.from({ length: 12 }, () => ({ gameId: Math.random(), skeleton: true }));

/**
 * The gap between columns: a width of 400 with insets of 16 and three cards of 110 leaves 38 for
 * two gaps, so 19 each. It needs at least two columns, as one would divide by zero.
 */
const spread = (width: number, inset: number, columns: number) =>
  (width - columns * gameItemWidth - 2 * inset) / (columns - 1);

const portraitColumns = 3;

const landscapeInset = platform.OS === "ios" ? ROOM_HEADER_LANDSCAPE_WIDTH : rel(16);
/**
 * In landscape the long side is the width, hence hp. Counting 8 extra per card keeps the gaps at
 * least that wide: 800 with insets of 16 and cards of 110 gives 768 / 118, so 6 columns.
 */
const landscapeColumns = Math.floor((hp(100) - 2 * landscapeInset) / (gameItemWidth + rel(8)));

const listColumnGap = spread(wp(100), rel(16), portraitColumns);
const listColumnGapLandscape = spread(hp(100), landscapeInset, landscapeColumns);
const listRowGap = rel(10);

const gridGeometry = {
  portrait: { columns: portraitColumns, columnGap: listColumnGap },
  landscape: { columns: landscapeColumns, columnGap: listColumnGapLandscape },
};

/**
 * Counts the separator as part of a row. Gap uses the same listRowGap; if the two differed, the
 * list would compute wrong scroll offsets.
 */
const getItemLayout = fixedItemLayout(gameItemHeight + listRowGap);

/** A fixed width, so that a last row with fewer cards also begins at the left. */
const rowWidth = (columns: number, gap: number) => columns * gameItemWidth + (columns - 1) * gap;

const Gap = () => <View style={styles.gap} />;

const GameItemSkeleton = () => <View style={[gameItemFrame, styles.skeleton]} />;

type GamesGridProps = {
  /** Null while the games are loading. */
  games: GameRecord[] | null;
  header?: ReactElement;
  /**
   * Seen for an empty array alone, since null is replaced by skeletons.
   */
  empty?: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
};

export const GamesGrid = ({ games, header, empty, refreshControl }: GamesGridProps) => {
  const { bottom } = useSafeAreaInsets();
  const orientation = useAtomValue(orientationAnyLandscapeAtom) ? "landscape" : "portrait";
  const { columns, columnGap } = gridGeometry[orientation];
  return (
    <FlatList<Entry>
      // A list cannot change its number of columns, so it is made anew.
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
  skeleton: { borderColor: palette.transparent, backgroundColor: palette.black25 },
});
