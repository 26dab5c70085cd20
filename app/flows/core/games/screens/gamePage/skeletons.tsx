/*
 * Shows pulsing shapes where the header, stats and text of a game's page will appear. Each
 * exported skeleton wraps its shapes in one Pulsing, so they animate together, and the sizes
 * follow the real parts to keep the page still when data arrives.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import Animated from "react-native-reanimated";
import { useSkeletonAnimation } from "@/components/frames/useSkeletonAnimation";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { featuredGameHeight } from "../../cards/cardSizes";
import { PlayButton } from "../../cards/PlayButton";

const Block = ({ width, height }: Pick<ViewStyle, "width" | "height">) => (
  <View style={[styles.block, { width, height }]} />
);

/**
 * The animated style comes last, so it wins over a passed style with the same property.
 */
const Pulsing = ({ style, children }: { style?: ViewStyle; children: ReactNode }) => {
  const { skeletonAnimatedStyle } = useSkeletonAnimation();
  return <Animated.View style={[style, skeletonAnimatedStyle]}>{children}</Animated.View>;
};

const Disc = () => <View style={styles.disc} />;

/**
 * Uses the real header's height and matchingMode, so the play button has its place before the game
 * is known. Three discs stand for share, heart and comments, though a game without a link shows
 * two buttons.
 */
export const HeaderSkeleton = ({ matchingMode }: { matchingMode: boolean }) => (
  <Pulsing style={styles.header}>
    <View style={styles.play}>
      <PlayButton skeleton matchingMode={matchingMode} />
    </View>
    <View style={styles.texts}>
      <Block width={rel(180)} height={rel(28)} />
      <Block width={rel(64)} height={rel(16)} />
    </View>
    <View style={styles.buttons}>
      <Disc />
      <Disc />
      <Disc />
    </View>
  </Pulsing>
);

/**
 * Has no Pulsing of its own, because ContentSkeleton already animates it; there, two animations
 * would lie on top of each other.
 */
const StatsBlock = () => <Block width="100%" height={rel(109)} />;

/** As high as `Stats`, so that the page does not move when these are loaded. */
export const StatsSkeleton = () => (
  <Pulsing>
    <StatsBlock />
  </Pulsing>
);

export const ContentSkeleton = () => (
  <Pulsing style={styles.content}>
    <View style={styles.lines}>
      <Block width="100%" height={rel(14)} />
      <Block width="100%" height={rel(14)} />
      <Block width="60%" height={rel(14)} />
    </View>
    <StatsBlock />
    <Block width={rel(104)} height={rel(18)} />
    <View style={styles.creator}>
      <Disc />
      <Block width={rel(160)} height={rel(18)} />
    </View>
  </Pulsing>
);

const INSET = rel(24);

/**
 * A radius of 20 is half the disc's 40, which makes it round.
 */
const styles = StyleSheet.create({
  block: { borderRadius: rel(8), backgroundColor: palette.black25 },
  disc: { width: rel(40), height: rel(40), borderRadius: rel(20), backgroundColor: palette.black25 },
  header: { height: featuredGameHeight, backgroundColor: palette.black25 },
  play: { ...StyleSheet.absoluteFill, justifyContent: "center" },
  texts: { position: "absolute", left: INSET, bottom: INSET, gap: rel(8) },
  buttons: { position: "absolute", right: INSET, bottom: INSET, gap: rel(16) },
  content: { gap: INSET, padding: INSET },
  lines: { gap: rel(8) },
  creator: { flexDirection: "row", alignItems: "center", gap: rel(12) },
});
