import { useEffect } from "react";
import { Image, StyleSheet } from "react-native";
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import type { PillBackgroundType } from "./useTopNavRoommates";

const PERIOD = 1000;

/** Repeats the way from 0 to 1. With `swings`, it also goes back to 0 in the same time. */
const useEndless = ({ swings }: { swings: boolean }) => {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withRepeat(withTiming(1, { duration: PERIOD }), -1, swings));
    return () => cancelAnimation(progress);
  }, [progress, swings]);
  return progress;
};

/** A light that grows and moves from side to side. */
const ConnectingBackground = () => {
  const progress = useEndless({ swings: true });
  const scanning = useAnimatedStyle(() => ({
    right: `${50 * (progress.get() - 1)}%`,
    transform: [{ scale: 2 + progress.get() / 2 }],
  }));
  return (
    <GradientView gradient={palette.gradientJoining} style={styles.background}>
      <Animated.View style={[styles.scanner, scanning]}>
        <Image source={nativeAssets.artLiveBackgroundScannerOverlay} style={styles.image} />
      </Animated.View>
    </GradientView>
  );
};

/** Lines that move upwards, as on an old television without a picture. */
const ReconnectingBackground = () => {
  const progress = useEndless({ swings: false });
  const running = useAnimatedStyle(() => ({ transform: [{ translateY: -1 - 99 * progress.get() }] }));
  return (
    <GradientView gradient={palette.gradientReconnecting} style={styles.background}>
      <Animated.View style={[styles.scanlines, running]}>
        <Image
          source={nativeAssets.artLiveBackgroundScanlinesOverlay}
          resizeMode="repeat"
          style={styles.image}
        />
      </Animated.View>
    </GradientView>
  );
};

/** Shows the state of the room's connections by colour and movement. Its parent must clip it. */
export const PillBackground = ({ type }: { type: PillBackgroundType }) => {
  if (type === "CONNECTING") return <ConnectingBackground />;
  if (type === "RECONNECTING") return <ReconnectingBackground />;
  const gradient = type === "SOLO" ? palette.gradientSolo : palette.gradientConnected;
  return <GradientView gradient={gradient} style={styles.background} />;
};

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, overflow: "hidden" },
  scanner: { position: "absolute", left: 0, top: 0, bottom: 0, opacity: 0.1 },
  scanlines: { position: "absolute", top: 0, left: 0, right: 0, height: 300 },
  image: { width: "100%", height: "100%" },
});
