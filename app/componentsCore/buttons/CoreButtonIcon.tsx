/*
 * Draws a round button with one icon in its middle. The outer component handles touches, the label
 * for screen readers and the disabled state, and leaves all drawing to the disc. Both get the same
 * `size`, so the disc fills the touchable box exactly.
 */
import { memo } from "react";
import { StyleSheet, View, type TouchableOpacityProps } from "react-native";
import { GradientView } from "@/components/GradientView";
import { palette, type Gradient } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";

/**
 * The icon's size as a share of the disc's diameter: a disc of 32 gets an icon of 20.
 */
const ICON_SHARE = 0.625;

/**
 * Strings are colour values that go straight into a style, and the other entries are gradients.
 * `IconDisc` tells them apart with `typeof`.
 */
export const variants = {
  cta: palette.gradientPlio,
  danger: palette.gradientDanger,
  dark: palette.nightfall,
  transparent: palette.transparent,
} satisfies Record<string, Gradient | string>;

export type CoreButtonIconVariant = keyof typeof variants;

type IconDiscProps = { variant: CoreButtonIconVariant; icon: IconName; size: number };

/** The look of the button, which larger buttons use too. */
export const IconDisc = ({ variant, icon, size }: IconDiscProps) => {
  const background: Gradient | string = variants[variant];
  // Half the size as radius makes the square layer a circle. Both kinds of background use the same
  // style.
  const disc = [StyleSheet.absoluteFill, { borderRadius: size / 2 }];
  return (
    <View style={[styles.disc, { width: size, height: size }]}>
      {typeof background === "string" ? (
        <View style={[disc, { backgroundColor: background }]} />
      ) : (
        <GradientView gradient={background} style={disc} />
      )}
      <CoreIcon icon={icon} size={ICON_SHARE * size} />
    </View>
  );
};

type CoreButtonIconProps = {
  variant: CoreButtonIconVariant;
  icon: IconName;
  /** Says what the button does if the icon's name does not. */
  accessibilityLabel?: string;
  /**
   * The default `hitSlop` does not grow or shrink with this.
   */
  size?: number;
  /** Make it smaller towards a neighbouring button. */
  hitSlop?: TouchableOpacityProps["hitSlop"];
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * `memo` compares props one by one by identity, so an `onPress` or a `hitSlop` object that is
 * created anew on each render of the parent makes the button render again.
 */
export const CoreButtonIcon = memo(function CoreButtonIcon({
  variant,
  icon,
  accessibilityLabel = icon,
  size = rel(32),
  hitSlop = rel(16),
  disabled = false,
  onPress,
}: CoreButtonIconProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      hitSlop={hitSlop}
      style={[styles.button, { width: size, height: size }, disabled && styles.disabled]}
    >
      <IconDisc variant={variant} icon={icon} size={size} />
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  button: { alignSelf: "center" },
  disc: { alignItems: "center", justifyContent: "center" },
  disabled: { opacity: 0.4 },
});
