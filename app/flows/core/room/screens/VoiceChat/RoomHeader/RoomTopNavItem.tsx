import { useAtomValue } from "jotai";
import { memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { TintedImage } from "@/components/images/TintedImage";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_BUTTON_SIZE } from "@/components/orientation/roomHeaderSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { TouchableOpacity } from "@/components/touch/touchables";
import { VectorAnimation, type AnimationObject } from "@/components/VectorAnimation";
import { platform } from "@/platform/platform";
import { msg, staticTr, t } from "@/translation/tr";
import { Tooltip } from "./Tooltip";
import type { RoomHeaderTooltip } from "./useRoomHeaderTooltips";

const Sparkles = require("../../../../../../../assets/animations/sparkles.json") as AnimationObject;

const looks = {
  friends: {
    image: nativeAssets.iconInviteFriendSmall,
    size: rel(24),
    isRed: false,
    label: msg("Invite Friends"),
  },
  games: { image: nativeAssets.iconGamesDark, size: rel(21), isRed: false, label: msg("Choose Game") },
  micOn: { image: nativeAssets.iconMicWithStand, size: rel(24), isRed: false, label: msg("Mute") },
  micOff: { image: nativeAssets.iconMicWithStandOff, size: rel(24), isRed: true, label: msg("Unmute") },
  leave: { image: nativeAssets.iconDoor, size: rel(22), isRed: true, label: msg("Leave Room") },
};

/** iOS does not show an animation that starts while its view is still appearing. */
const sparklesDelay = platform.OS === "ios" ? 1000 : 0;

const SparklingDisc = () => {
  const [hasStarted, setHasStarted] = useState(sparklesDelay === 0);
  useEffect(() => {
    const start = setTimeout(() => setHasStarted(true), sparklesDelay);
    return () => clearTimeout(start);
  }, []);
  return (
    <GradientView gradient={palette.gradientCyanPurple} style={styles.disc}>
      {hasStarted && <VectorAnimation animation={Sparkles} style={styles.sparkles} />}
    </GradientView>
  );
};

const beat = { duration: 500, easing: Easing.out(Easing.cubic) };

const usePulse = (isOn: boolean) => {
  const scale = useSharedValue(1);
  useEffect(() => {
    if (!isOn) return;
    scale.set(withRepeat(withTiming(1.2, beat), -1, true));
    return () => scale.set(1);
  }, [isOn, scale]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
};

const middle = ROOM_HEADER_BUTTON_SIZE / 2;

type RoomTopNavItemProps = {
  iconName: keyof typeof looks;
  disabled?: boolean;
  onPress: () => void;
  tooltip?: RoomHeaderTooltip;
};

export const RoomTopNavItem = memo(function RoomTopNavItem({
  iconName,
  disabled = false,
  onPress,
  tooltip,
}: RoomTopNavItemProps) {
  const { image, size, isRed, label } = looks[iconName];
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { highlight = false, ...hint } = tooltip ?? { text: "", dismissible: false };
  const pulsing = usePulse(highlight);
  return (
    <View style={disabled && styles.disabled}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={staticTr(t(label))}
        disabled={disabled}
        onPress={onPress}
        hitSlop={{ top: rel(8), bottom: rel(8), left: rel(4), right: rel(4) }}
        style={[styles.button, isRed && styles.red]}
      >
        <Animated.View style={[styles.button, pulsing]}>
          {highlight && <SparklingDisc />}
          {!highlight && !isRed && <GradientView gradient={palette.gradientGlass} style={styles.disc} />}
          <TintedImage
            source={image}
            tintColor={theme.colors.roomTopBarIconColor}
            style={{ width: size, height: size }}
          />
        </Animated.View>
      </TouchableOpacity>
      {tooltip && (
        <Tooltip
          {...hint}
          onPress={onPress}
          x={isLandscape ? ROOM_HEADER_BUTTON_SIZE : middle}
          y={isLandscape ? middle : ROOM_HEADER_BUTTON_SIZE}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  button: {
    width: ROOM_HEADER_BUTTON_SIZE,
    height: ROOM_HEADER_BUTTON_SIZE,
    borderRadius: middle,
    alignItems: "center",
    justifyContent: "center",
  },
  red: { backgroundColor: palette.red },
  disabled: { opacity: 0.5 },
  disc: { ...StyleSheet.absoluteFill, borderRadius: middle, overflow: "hidden" },
  sparkles: { width: ROOM_HEADER_BUTTON_SIZE, height: ROOM_HEADER_BUTTON_SIZE },
});
