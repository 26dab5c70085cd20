import { useEffect, useState } from "react";
import { Dimensions, StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from "react-native-reanimated";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { rel } from "@/components/tokens/sizes";
import { gemsClaimAnimationDurations, gemsClaimAnimationFullDuration, landingTime } from "./claimState";
import { getClaimAnimationTarget, type Place } from "./claimTargets";
import { GemsClaim, gemsClaimHeight, gemsClaimWidth } from "./GemsClaim";

type Point = { x: number; y: number };

const { entry } = gemsClaimAnimationDurations;
const END_SCALE = 0.4;
const RISE = rel(20);

/** From the middle of the picture where it appears, to the middle of the gem balance. */
type Way = { start: Point; end: Point };

/** Measured anew for each flight, because the phone may have been turned. */
const getStart = (): Point => {
  const { width, height } = Dimensions.get("window");
  return { x: width / 2, y: height * 0.33 + gemsClaimHeight / 2 };
};

const easeOut = (share: number) => {
  "worklet";
  return 1 - (1 - share) ** 2;
};

/** The progress of one part of the flight at `time`: 0 before it and 1 after it. */
const shareOf = (time: number, from: number, to: number) => {
  "worklet";
  return Math.min(1, Math.max(0, (time - from) / (to - from)));
};

const GEM_SIZE = rel(30);
const sparks = Array.from({ length: 9 }, (_, index) => {
  const angle = (index / 9) * 2 * Math.PI + 0.5;
  const reach = rel(index % 2 ? 120 : 84);
  return { x: Math.cos(angle) * reach, y: Math.sin(angle) * reach * 0.8, delay: index * 22 };
});

type SparkProps = { time: SharedValue<number>; spark: (typeof sparks)[number] } & Way;

/** A single gem, which bursts out of the picture and then follows it. */
const Spark = ({ time, spark, start, end }: SparkProps) => {
  const style = useAnimatedStyle(() => {
    const burst = easeOut(shareOf(time.get(), 120, entry + 60));
    const flight = shareOf(time.get(), entry + spark.delay - 60, landingTime + spark.delay) ** 1.6;
    const arrival = shareOf(time.get(), landingTime + spark.delay - 40, landingTime + spark.delay + 60);
    return {
      opacity: Math.min(burst * 2, 1) * (1 - arrival),
      transform: [
        { translateX: interpolate(flight, [0, 1], [start.x + spark.x * burst, end.x]) - GEM_SIZE / 2 },
        { translateY: interpolate(flight, [0, 1], [start.y + spark.y * burst, end.y]) - GEM_SIZE / 2 },
        { rotate: `${(burst + flight) * (spark.x > 0 ? 160 : -160)}deg` },
        { scale: burst * interpolate(flight, [0, 1], [1, 0.6]) },
      ],
    };
  });
  return (
    <Animated.View style={[styles.flying, style]}>
      <CoreIcon icon="gem" size={GEM_SIZE} />
    </Animated.View>
  );
};

const middleOf = ({ x, y, width, height }: Place): Point => ({ x: x + width / 2, y: y + height / 2 });

const Flight = ({ gems, start, end }: { gems: number } & Way) => {
  const time = useSharedValue(0);
  useEffect(() => {
    const duration = gemsClaimAnimationFullDuration;
    time.set(withTiming(duration, { duration, easing: Easing.linear }));
  }, [time]);

  const style = useAnimatedStyle(() => {
    const rise = easeOut(shareOf(time.get(), 0, entry));
    const flight = easeOut(shareOf(time.get(), entry, landingTime));
    const exit = easeOut(shareOf(time.get(), landingTime, gemsClaimAnimationFullDuration));
    return {
      opacity: rise * (1 - exit),
      transform: [
        { translateX: interpolate(flight, [0, 1], [start.x, end.x]) - gemsClaimWidth / 2 },
        {
          translateY: interpolate(flight, [0, 1], [start.y - RISE * rise, end.y]) - gemsClaimHeight / 2,
        },
        { scale: interpolate(flight, [0, 1], [1, END_SCALE]) },
      ],
    };
  });

  return (
    <View style={styles.sky}>
      {sparks.map((spark) => (
        <Spark key={spark.delay} time={time} spark={spark} start={start} end={end} />
      ))}
      <Animated.View style={[styles.flying, style]}>
        <GemsClaim gems={gems} />
      </Animated.View>
    </View>
  );
};

/** Gems that fly from the middle of the screen to the gem balance that is in view. */
export const GemsClaimAnimation = ({ gems }: { gems: number }) => {
  const [way, setWay] = useState<Way>();
  useEffect(() => {
    let isThere = true;
    void getClaimAnimationTarget().then((place) => {
      if (isThere && place) setWay({ start: getStart(), end: middleOf(place) });
    });
    return () => {
      isThere = false;
    };
  }, []);
  return way ? <Flight gems={gems} {...way} /> : null;
};

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  flying: { position: "absolute", top: 0, left: 0 },
});
