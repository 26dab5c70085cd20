/*
 * Animates a swaying figure in front of three rings that grow and fade one after another. The sway
 * and the hop are separate shared values that are added up in one style, so a tap does not
 * interrupt the sway. The endless animations are cancelled on unmount.
 */
import { useEffect } from "react";
import { Image, StyleSheet, View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { vibrate } from "@/platform/vibration";

const CALL_PERIOD = 3200;
const SWAY = rel(6);
const HOP = rel(36);

/** A ring that grows and fades. It starts at the part `headStart` of its period. */
const Call = ({ headStart }: { headStart: number }) => {
  const progress = useSharedValue(headStart);
  // The first round covers just the rest of the period: a head start of 0.33 leaves 3200 × 0.67 =
  // 2144 ms. The step to 0 must come before the repetition, because each round starts again from
  // the value at which the repetition began.
  useEffect(() => {
    const grow = (duration: number) => withTiming(1, { duration, easing: Easing.out(Easing.quad) });
    progress.set(
      withSequence(
        grow(CALL_PERIOD * (1 - headStart)),
        withTiming(0, { duration: 0 }),
        withRepeat(grow(CALL_PERIOD), -1),
      ),
    );
    return () => cancelAnimation(progress);
  }, [headStart, progress]);
  // The scale runs from 0.45 to 1.2 and the opacity from 0.6 to 0, so the ring is invisible when
  // it jumps back to its small size.
  const growing = useAnimatedStyle(() => ({
    opacity: 0.6 * (1 - progress.get()),
    transform: [{ scale: 0.45 + 0.75 * progress.get() }],
  }));
  return <Animated.View style={[styles.call, growing]} />;
};

/** The animated figure of the queue. It hops when it is tapped. */
export const SearchingBuddy = () => {
  const sway = useSharedValue(0);
  const hop = useSharedValue(0);
  useEffect(() => {
    const swing = { duration: 1600, easing: Easing.inOut(Easing.sin) };
    sway.set(withRepeat(withSequence(withTiming(1, swing), withTiming(-1, swing)), -1));
    return () => cancelAnimation(sway);
  }, [sway]);
  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateY: SWAY * sway.get() - HOP * hop.get() },
      { rotate: `${2 * sway.get() + 10 * hop.get()}deg` },
      { scale: 1 + 0.08 * hop.get() },
    ],
  }));

  // Rises in 140 ms, then falls on a spring with low damping, which swings past 0 and makes the
  // figure bounce. A tap during a hop starts from the current height.
  const jump = () => {
    vibrate(20);
    hop.set(withSequence(withTiming(1, { duration: 140 }), withSpring(0, { damping: 6, stiffness: 160 })));
  };

  return (
    <View style={styles.box}>
      <Call headStart={0} />
      <Call headStart={0.33} />
      <Call headStart={0.66} />
      <Pressable accessible={false} onPress={jump} style={styles.buddy}>
        <Animated.View style={[styles.buddy, moving]}>
          <Image source={nativeAssets.artMatching} resizeMode="contain" style={styles.picture} />
        </Animated.View>
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flexShrink: 1, height: rel(263), aspectRatio: 1, alignSelf: "center" },
  buddy: { flex: 1 },
  picture: { width: "100%", height: "100%" },
  call: {
    ...StyleSheet.absoluteFill,
    borderWidth: rel(2),
    borderColor: palette.lilac,
    borderRadius: 9999,
  },
});
