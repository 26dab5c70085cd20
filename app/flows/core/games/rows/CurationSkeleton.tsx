/*
 * Draws pulsing grey shapes in place of a curation that is still loading, either as a carousel of
 * large cards or as a row of small ones. The sizes and gaps come from the same constants as the
 * real cards, so that the content moves little when it replaces the shapes.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { useSkeletonAnimation } from "@/components/frames/useSkeletonAnimation";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { useOrientationAwareHorizontalPadding } from "@/components/orientation/useOrientationAwareHorizontalPadding";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { CurationDisplayType } from "@/referenceData/enums.generated";
import { wp } from "@/utils/screenPercentages";
import {
  featuredGameHeight,
  featuredGameHeightLandscape,
  featuredGameWidth,
  gameItemFrame,
} from "../cards/cardSizes";
import { PlayButton } from "../cards/PlayButton";
import { CARD_GAP } from "./cardRow";
import { FEATURED_GAP } from "./FeaturedGameList";

const Bar = ({ width, height }: Pick<ViewStyle, "width" | "height">) => (
  <View style={[styles.bar, { width, height }]} />
);

/**
 * The three cards share one animated style, so they change in step.
 */
const FeaturedGameListSkeleton = () => {
  const { skeletonAnimatedStyle } = useSkeletonAnimation();
  // Read through the atom, so turning the device while loading also changes the height.
  const height = useAtomValue(orientationAnyLandscapeAtom) ? featuredGameHeightLandscape : featuredGameHeight;
  return (
    <View style={styles.carousel}>
      {[0, 1, 2].map((place) => (
        <Animated.View key={place} style={[styles.featured, { height }, skeletonAnimatedStyle]}>
          <View style={styles.play}>
            <PlayButton skeleton />
          </View>
          <View style={styles.texts}>
            <Bar width={rel(130)} height={rel(20)} />
            <Bar width={rel(69)} height={rel(10)} />
            <Bar width="100%" height={rel(10)} />
            <Bar width={rel(191)} height={rel(10)} />
          </View>
        </Animated.View>
      ))}
    </View>
  );
};

/**
 * The animated style sits on the whole row, so the title bar and the cards change together.
 */
const CurationListSkeleton = () => {
  const { skeletonAnimatedStyle } = useSkeletonAnimation();
  const { horizontalPaddingStyle } = useOrientationAwareHorizontalPadding();
  return (
    <Animated.View style={[styles.row, horizontalPaddingStyle, skeletonAnimatedStyle]}>
      <Bar width={rel(128)} height={rel(20)} />
      <View style={styles.cards}>
        {[0, 1, 2, 3].map((place) => (
          <View key={place} style={[gameItemFrame, styles.card]} />
        ))}
      </View>
    </Animated.View>
  );
};

/**
 * Null and any display type other than "FEATURED" get the row of small cards.
 */
export const CurationSkeleton = ({ skeleton }: { skeleton: CurationDisplayType | null }) =>
  skeleton === "FEATURED" ? <FeaturedGameListSkeleton /> : <CurationListSkeleton />;

/**
 * The carousel's negative margin moves the first card out of view on the left. With a screen of
 * 400, cards of 320 and a gap g, it is 40 - 320 - g, so the second card starts at 40 and is
 * centred. The small cards keep the frame's border but make it transparent, so their size stays
 * that of a real card.
 */
const styles = StyleSheet.create({
  bar: { borderRadius: rel(8), backgroundColor: palette.black25 },
  // The middle one is where the first card will be.
  carousel: {
    flexDirection: "row",
    gap: FEATURED_GAP,
    marginLeft: (wp(100) - featuredGameWidth) / 2 - featuredGameWidth - FEATURED_GAP,
  },
  featured: {
    width: featuredGameWidth,
    flexShrink: 0,
    borderRadius: rel(16),
    backgroundColor: palette.black25,
  },
  play: { position: "absolute", top: "38%", alignSelf: "center" },
  texts: { position: "absolute", bottom: rel(24), left: rel(24), right: rel(24), gap: rel(8) },
  row: { gap: rel(8) },
  cards: { flexDirection: "row", gap: CARD_GAP },
  card: { flexShrink: 0, borderColor: palette.transparent, backgroundColor: palette.black25 },
});
