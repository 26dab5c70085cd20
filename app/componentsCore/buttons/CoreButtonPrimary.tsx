/*
 * Draws the full-height button with a label in its middle, an optional icon on the left and an
 * optional checkmark on the right. The variant picks a look, and the background component turns
 * that look and the pressed state into the layers under the content. With `checkmark` set, the
 * same button acts as one option of a radio group.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from "react-native";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette, type Gradient, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { Pressable } from "@/components/touch/touchables";
import { PressedLayer } from "./PressedLayer";

/**
 * `live` stands for the animated background and `border` for a mere outline. Both are plain words,
 * whereas a gradient is not a string, and the drawing code relies on that difference.
 */
type Look = {
  background: Gradient | "live" | "border";
  /**
   * If this is left out, the normal background stays while pressed, and only the pressed layer
   * shows the touch, as with `reward`.
   */
  pressedBackground?: Gradient;
  textType?: "helper" | "helperBold";
  textColor?: PaletteColor;
};

const looks = {
  cta: { background: palette.gradientPlio, pressedBackground: palette.gradientPlioPressed },
  default: { background: palette.gradientGlass, pressedBackground: palette.gradientGlassPressed },
  danger: { background: palette.gradientDanger, pressedBackground: palette.gradientDangerPressed },
  live: { background: "live" },
  list: { background: "border" },
  reward: { background: palette.gradientReward, textType: "helperBold", textColor: "black70" },
} satisfies Record<string, Look>;

type CoreButtonPrimaryVariant = keyof typeof looks;

export type CoreButtonPrimaryProps = {
  variant: CoreButtonPrimaryVariant;
  label: string;
  icon?: IconName;
  /** For one of several options: whether it is the chosen one. */
  checkmark?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  labelStyle?: StyleProp<TextStyle>;
};

/**
 * The outline returns early and gets no pressed layer: it answers a touch by changing its border
 * colour.
 */
const Background = ({ look, pressed }: { look: Look; pressed: boolean }) => {
  const { background, pressedBackground = background } = look;
  if (background === "border") return <View style={[styles.border, pressed && styles.borderPressed]} />;
  // After the return above, `live` is the only string that can be left, so the `typeof` test below
  // is enough to choose the animated background.
  const shown = pressed ? pressedBackground : background;
  return (
    <>
      {typeof shown === "string" ? (
        <CoreAnimatedLiveBackground big />
      ) : (
        <GradientView gradient={shown} style={StyleSheet.absoluteFill} />
      )}
      {pressed && <PressedLayer />}
    </>
  );
};

/**
 * `checkmark` has three states. Undefined gives a normal button, false an unchecked radio option
 * without a mark, and true a checked one with the mark. Testing it only for truth would turn
 * unchecked options into plain buttons for screen readers.
 */
export const CoreButtonPrimary = ({
  variant,
  label,
  icon,
  checkmark,
  disabled = false,
  onPress,
  labelStyle,
}: CoreButtonPrimaryProps) => {
  // The entries of `looks` have different keys. Typing the chosen one as `Look` allows the
  // optional fields to be read from any of them.
  const look: Look = looks[variant];
  return (
    <Pressable
      accessibilityRole={checkmark === undefined ? "button" : "radio"}
      aria-checked={checkmark}
      disabled={disabled}
      onPress={onPress}
      style={[styles.box, disabled && styles.disabled]}
    >
      {({ pressed }) => (
        <>
          <Background look={look} pressed={pressed} />
          {icon && (
            <View style={styles.icon}>
              <CoreIcon icon={icon} />
            </View>
          )}
          <PlioText
            type={look.textType ?? "helper"}
            color={look.textColor ?? "white"}
            align="center"
            numberOfLines={2}
            adjustsFontSizeToFit
            customStyle={[styles.label, (icon || checkmark) && styles.labelBesideIcon, labelStyle]}
          >
            {label}
          </PlioText>
          {checkmark && (
            <View style={styles.checkmark}>
              <CoreIcon icon="checkmark" color="turquoise" />
            </View>
          )}
        </>
      )}
    </Pressable>
  );
};

const PADDING = rel(16);
const ICON_SIZE = rel(24);
/**
 * Shared by the box and the outline, so that the line follows the clipped corners.
 */
const RADIUS = rel(8);

/**
 * The icon and the checkmark are positioned absolutely and take no room in the row. Without the
 * margin of `labelBesideIcon`, a long label would run underneath them.
 */
const styles = StyleSheet.create({
  box: {
    height: rel(48),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: PADDING,
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  disabled: { opacity: 0.4 },
  border: {
    ...StyleSheet.absoluteFill,
    borderWidth: rel(1),
    borderRadius: RADIUS,
    borderColor: palette.edge,
  },
  borderPressed: { borderColor: palette.amethystSmoke },
  icon: { position: "absolute", left: PADDING },
  checkmark: { position: "absolute", right: PADDING },
  label: { flexShrink: 1 },
  // The same margin on both sides keeps the label in the middle of the button.
  labelBesideIcon: { marginHorizontal: ICON_SIZE + rel(8) },
});
