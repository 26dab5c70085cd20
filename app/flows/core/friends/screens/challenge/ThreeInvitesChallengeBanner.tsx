import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import Animated, { SlideInLeft } from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { skipTr } from "@/translation/tr";
import {
  BannerState,
  formatTimeLeft,
  getBannerState,
  INSTALLS_TO_WIN,
  type ChallengeProgress,
} from "./bannerState";
import { ChallengeText } from "./ChallengeText";

const Fill = () => {
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedInviteFriendsChallenge);
  return (
    <Animated.View
      key={String(isAnimated)}
      entering={isAnimated ? SlideInLeft.duration(800) : undefined}
      style={StyleSheet.absoluteFill}
    >
      <GradientView gradient={palette.gradientConnectedRing} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
};

const ProgressBar = ({ installCount, isOver }: { installCount: number; isOver: boolean }) => (
  <View style={styles.bar}>
    <View style={styles.cap}>
      <Fill />
    </View>
    {Array.from({ length: INSTALLS_TO_WIN }, (_, index) => (
      <View key={index} style={styles.segment}>
        {index < installCount && <Fill />}
      </View>
    ))}
    <View style={styles.count}>
      <GradientView gradient={palette.gradientGlass} style={StyleSheet.absoluteFill} />
      <CoreIcon icon="friended" size={rel(16)} />
      <PlioText type="microBold" colorType="light">
        {skipTr(`${Math.min(INSTALLS_TO_WIN, installCount)}/${INSTALLS_TO_WIN}`)}
      </PlioText>
    </View>
    {isOver && <View style={styles.shade} />}
  </View>
);

const Treasure = ({ bannerState, secondsLeft }: { bannerState: BannerState; secondsLeft: number }) => {
  const color = bannerState === BannerState.OVER ? "red" : "goldenPoppy";
  if (bannerState === BannerState.THREE_PLUS_FRIENDS)
    return <Image source={nativeAssets.artChallengeBannerTreasureOpen} style={styles.treasure} />;
  return (
    <View>
      <Image source={nativeAssets.artChallengeBannerTreasureClosed} style={styles.treasure} />
      <View style={styles.timerPlace}>
        <View style={styles.timer}>
          <CoreIcon icon="stopwatch" size={rel(16)} color={color} />
          <PlioText type="microBold" color={color} numberOfLines={1} adjustsFontSizeToFit>
            {formatTimeLeft(secondsLeft)}
          </PlioText>
        </View>
      </View>
    </View>
  );
};

/** Counts down from the server's latest value: first to a whole minute, then minute by minute. */
const useTimeLeft = (secondsLeft: number, isRunning: boolean): number => {
  const [count, setCount] = useState({ from: secondsLeft, left: secondsLeft });
  if (count.from !== secondsLeft) setCount({ from: secondsLeft, left: secondsLeft });
  const { left } = count;

  useEffect(() => {
    if (!isRunning || left <= 0) return;
    const step = left % 60 || 60;
    const timer = setTimeout(
      () => setCount(({ from }) => ({ from, left: Math.max(0, left - step) })),
      step * 1000,
    );
    return () => clearTimeout(timer);
  }, [left, isRunning, secondsLeft]);
  return left;
};

/** The user wins a treasure if three invited friends install the app in time. */
export const ThreeInvitesChallengeBanner = ({ installCount, secondsLeft }: ChallengeProgress) => {
  const timeLeft = useTimeLeft(secondsLeft, installCount < INSTALLS_TO_WIN);
  const bannerState = getBannerState({ installCount, secondsLeft: timeLeft });
  return (
    <View style={styles.banner}>
      <Treasure bannerState={bannerState} secondsLeft={timeLeft} />
      <View style={styles.column}>
        <ChallengeText bannerState={bannerState} />
        <ProgressBar installCount={installCount} isOver={bannerState === BannerState.OVER} />
      </View>
    </View>
  );
};

const BAR_HEIGHT = rel(20);
const TREASURE_SIZE = rel(72);

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(12),
    paddingVertical: rel(12),
    paddingHorizontal: rel(16),
    backgroundColor: palette.purpleHeart,
  },
  column: { flex: 1, gap: rel(8) },
  treasure: { width: TREASURE_SIZE, height: TREASURE_SIZE },
  timerPlace: { position: "absolute", top: rel(54), left: rel(-8), right: rel(-8), alignItems: "center" },
  timer: {
    height: BAR_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: rel(2),
    paddingHorizontal: rel(6),
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: palette.nightfall,
  },
  bar: {
    height: BAR_HEIGHT,
    flexDirection: "row",
    borderWidth: 1,
    borderColor: palette.black,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: palette.nightfall,
    overflow: "hidden",
  },
  cap: { width: rel(8) },
  segment: { flex: 1, borderRightWidth: 1, borderRightColor: palette.black, overflow: "hidden" },
  count: { flexDirection: "row", alignItems: "center", gap: rel(2), paddingHorizontal: rel(8) },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: palette.black50 },
});
