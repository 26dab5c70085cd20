/*
 * Draws a small pill with an optional icon, label and counter, which serves as a button or only
 * shows something. The variant gives the background and the content colour, while the size gives
 * the height, the icon size and the text type. The background and the pressed layer lie in a
 * clipped box of their own, drawn first so that the content stays on top.
 */
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette, solidColor, type Gradient, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PressedLayer } from "./PressedLayer";

/**
 * `color` applies to the icon and the label. The counter ignores it: it is white on its own dark
 * bubble in all variants.
 */
type Look = { background: Gradient | PaletteColor | "live"; color: PaletteColor };

/**
 * `satisfies` checks each entry against `Look` but keeps the exact keys, from which the variant
 * type below is derived. A new entry here is therefore a new variant at once.
 */
export const variants = {
  cta: { background: palette.gradientPlio, color: "white" },
  live: { background: "live", color: "white" },
  default: { background: "whisper", color: "nightfall" },
  special: { background: "goldenPoppy", color: "nightfall" },
  danger: { background: palette.gradientDanger, color: "white" },
  reward: { background: palette.gradientReward, color: "black70" },
} satisfies Record<string, Look>;

type CoreButtonBadgeVariant = keyof typeof variants;

const sizes = {
  small: { height: rel(26), iconSize: rel(12), textType: "microBold" },
  medium: { height: rel(32), iconSize: rel(16), textType: "smallBold" },
} as const;

type CoreButtonBadgeProps = {
  variant: CoreButtonBadgeVariant;
  size?: keyof typeof sizes;
  icon?: IconName;
  label?: string;
  /** Says what the button does if it has only an icon. */
  accessibilityLabel?: string;
  /** Shown in a bubble of its own when it is above 0. */
  counter?: number;
  /**
   * Also gives the badge the button role when there is no `onPress`, so that screen readers can
   * announce it as a disabled button.
   */
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * Turns the three kinds of background into a layer that fills its parent.
 */
const Background = ({ background }: Pick<Look, "background">) => {
  // Has to come before the general string test: `live` is a string too, but not the name of a
  // palette colour, so `solidColor` must not get it.
  if (background === "live") return <CoreAnimatedLiveBackground />;
  if (typeof background === "string")
    return <View style={[StyleSheet.absoluteFill, { backgroundColor: solidColor(background) }]} />;
  return <GradientView gradient={background} style={StyleSheet.absoluteFill} />;
};

export const CoreButtonBadge = ({
  variant,
  size = "small",
  icon,
  label,
  accessibilityLabel,
  counter = 0,
  disabled = false,
  onPress,
}: CoreButtonBadgeProps) => {
  // The label and the counter share one text type, so both grow together from `small` to `medium`.
  // A counter of 0, which is also the default, draws no bubble.
  const { background, color }: Look = variants[variant];
  const { height, iconSize, textType } = sizes[size];
  /** Badges without `onPress` only show something. */
  const isButton = disabled || onPress !== undefined;
  return (
    <Pressable
      accessible={isButton}
      accessibilityRole={isButton ? "button" : undefined}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      hitSlop={rel(16)}
      style={[styles.pill, { height }, disabled && styles.disabled]}
    >
      {({ pressed }) => (
        <>
          <View style={styles.background}>
            <Background background={background} />
            {pressed && <PressedLayer />}
          </View>
          {icon && <CoreIcon icon={icon} size={iconSize} color={color} />}
          {label && (
            <PlioText type={textType} color={color} numberOfLines={1} customStyle={styles.label}>
              {label}
            </PlioText>
          )}
          {counter > 0 && (
            <View style={styles.bubble}>
              <PlioText type={textType} color="white" align="center">
                {counter}
              </PlioText>
            </View>
          )}
        </>
      )}
    </Pressable>
  );
};

const GAP = rel(2);
const RADIUS = rel(8);
const BUBBLE_SIZE = rel(18);

/**
 * The bubble's `minWidth` equals its height, so a narrow number sits in a circle, while a wider
 * one stretches the bubble into a pill with the same round ends.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    gap: GAP,
    paddingHorizontal: rel(8),
  },
  disabled: { opacity: 0.4 },
  // Only the background is clipped: clipping the whole pill would also cut off its `hitSlop`.
  background: {
    ...StyleSheet.absoluteFill,
    justifyContent: "center",
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  label: { flexShrink: 1 },
  bubble: {
    height: BUBBLE_SIZE,
    minWidth: BUBBLE_SIZE,
    borderRadius: BUBBLE_SIZE / 2,
    paddingHorizontal: rel(4),
    justifyContent: "center",
    backgroundColor: palette.nightfall,
  },
});
