/*
 * Draws a still navigation glyph, tinted and turned, inside a square box. Size and alignment set
 * the box's layout; together with the icon and direction they also give the glyph's size, angle
 * and shift.
 */
import { View } from "react-native";
import { TintedImage } from "../images/TintedImage";
import { solidColor, type PaletteColor } from "../tokens/palette";
import { rel } from "../tokens/sizes";
import { baseSize, navIcons, type NavIconPlace } from "./navIconGeometry";
import { useContainerStyle, useIconStyleValues } from "./useNavIcon";

export type CoreNavIconProps = Pick<NavIconPlace, "icon"> & Partial<NavIconPlace> & { color?: PaletteColor };

export const CoreNavIcon = ({
  icon,
  direction = "left",
  align = "center",
  size = rel(baseSize),
  color = "white",
}: CoreNavIconProps) => {
  const tint = solidColor(color);
  const container = useContainerStyle(size, align);
  const { width, height, angle, translateX, translateY } = useIconStyleValues({
    icon,
    size,
    direction,
    align,
  });
  // The shifts stand before the rotation, so they follow the box's axes, not those of the turned
  // glyph.
  return (
    <View style={container}>
      <TintedImage
        key={tint}
        source={navIcons[icon].image}
        tintColor={tint}
        style={{ width, height, transform: [{ translateX }, { translateY }, { rotate: `${angle}deg` }] }}
      />
    </View>
  );
};
