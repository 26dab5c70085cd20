/*
 * Draws an icon by its name: the close icon and the arrows through `CoreNavIcon`, the others as a
 * tinted picture from `icons`. The tint is worked out first, so an unusable colour throws
 * whichever way the icon would go. An arrow's size and direction are read from parts of its name.
 */
import { memo } from "react";
import { View } from "react-native";
import { TintedImage } from "../images/TintedImage";
import { palette, type PaletteColor } from "../tokens/palette";
import { rel } from "../tokens/sizes";
import { CoreRotating } from "./CoreRotating";
import { CoreNavIcon } from "./CoreNavIcon";
import { icons, type IconName } from "./icons";
import { baseSize, type NavIconDirection } from "./navIconGeometry";

const iconsWithOwnColors: IconName[] = ["gem"];

const tintOf = (icon: IconName, color: PaletteColor): string | undefined => {
  if (iconsWithOwnColors.includes(icon)) return undefined;
  // `Object.hasOwn` keeps inherited names such as `toString` from counting as colours. Entries
  // that are not strings, such as gradients, cannot serve as a tint and throw.
  const tint: unknown = Object.hasOwn(palette, color) ? palette[color] : undefined;
  if (tint !== undefined && typeof tint !== "string") throw new Error(`invalid color ${color}`);
  return tint;
};

const arrowDirection = (icon: IconName): NavIconDirection => {
  if (icon.includes("Down")) return "down";
  if (icon.includes("Left")) return "left";
  return icon.includes("Right") ? "right" : "up";
};

type CoreIconProps = { icon: IconName; size?: number; color?: PaletteColor };

export const CoreIcon = memo(function CoreIcon({
  icon,
  size = rel(baseSize),
  color = "white",
}: CoreIconProps) {
  const tint = tintOf(icon, color);
  if (icon === "close") return <CoreNavIcon icon="close" size={size} color={color} />;
  if (icon.startsWith("arrow"))
    return (
      <CoreNavIcon
        icon={icon.includes("Small") ? "arrowSmall" : "arrow"}
        direction={arrowDirection(icon)}
        size={size}
        color={color}
      />
    );

  const source = icons[icon];
  const box = { width: size, height: size };
  // An icon without a picture still takes up its room, so the layout around it stays the same.
  if (!source) return <View style={box} />;
  // With the tint as its key, a change of colour mounts a new image instead of updating the old
  // one.
  const image = <TintedImage key={tint ?? "none"} source={source} tintColor={tint} style={box} />;
  if (icon !== "loading") return image;
  return (
    <CoreRotating turnDuration={1000} direction="clockwise" style={box}>
      {image}
    </CoreRotating>
  );
});
