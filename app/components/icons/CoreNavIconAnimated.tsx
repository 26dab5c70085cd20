/*
 * Draws a navigation glyph whose shift and angle live in shared values. A render computes the
 * target geometry, an effect animates the shared values towards it, and an animated style on the
 * wrapper applies them, while the glyph's size and its box change at once.
 */
import { memo, useEffect } from "react";
import { View } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { TintedImage } from "../images/TintedImage";
import { solidColor } from "../tokens/palette";
import { rel } from "../tokens/sizes";
import type { CoreNavIconProps } from "./CoreNavIcon";
import { baseSize, foldedTurn, navIcons, nearestTurn } from "./navIconGeometry";
import { useContainerStyle, useIconStyleValues } from "./useNavIcon";

const timing = { duration: 400 };

/** A `CoreNavIcon` that turns and slides when `direction` or `align` changes. */
export const CoreNavIconAnimated = memo(function CoreNavIconAnimated({
  icon,
  direction = "left",
  align = "center",
  size = rel(baseSize),
  color = "white",
}: CoreNavIconProps) {
  const tint = solidColor(color);
  const container = useContainerStyle(size, align);
  // Memoized, so a new colour alone does not restart the animations below.
  const geometry = useIconStyleValues({ icon, size, direction, align });
  const { width, height } = geometry;
  // Starts at the target, so the first drawing is already in place.
  const translateX = useSharedValue(geometry.translateX);
  const translateY = useSharedValue(geometry.translateY);
  const angle = useSharedValue(geometry.angle);

  useEffect(() => {
    translateX.value = withTiming(geometry.translateX, timing);
    translateY.value = withTiming(geometry.translateY, timing);
    // From 270 to 0 degrees the nearer way ends at 360; going on to 90 then runs to 450, which is
    // folded to 90. An interrupted turn is not folded, as the next one goes on from there.
    angle.value = withTiming(nearestTurn(angle.value, geometry.angle), timing, (finished) => {
      if (finished) angle.value = foldedTurn(angle.value);
    });
  }, [geometry, translateX, translateY, angle]);

  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateX: translateX.value },
      { translateY: translateY.value },
      { rotate: `${angle.value}deg` },
    ],
  }));

  return (
    <View style={container}>
      <Animated.View style={moving}>
        <TintedImage key={tint} source={navIcons[icon].image} tintColor={tint} style={{ width, height }} />
      </Animated.View>
    </View>
  );
});
