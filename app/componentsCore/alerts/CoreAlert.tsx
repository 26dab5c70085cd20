/*
 * Draws an alert as a banner: optional icon or avatar, title and body as one text, then a badge, a
 * close icon or content of the caller's own. The mode picks the colours from `looks`, and being in
 * a room picks the smaller set of sizes. The banner is built first and wrapped in a pressable only
 * if there is an `onPress`. Dismissing stays separate from pressing, with its own handler.
 */
import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import type { AlertMode } from "@/alerts/alertsAtom";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { GradientView } from "@/components/GradientView";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette, type Gradient, type PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { withOpacity } from "@/components/tokens/withOpacity";
import { innerActions } from "@/components/touch/innerActions";
import { Pressable, TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { staticTr, t } from "@/translation/tr";

type CtaVariant = "default" | "reward";
type ModeLook = {
  plate: PaletteColor;
  /** Darkens a background that is too bright for white text. */
  shade?: Gradient;
  contentColor: PaletteColor;
  ctaVariant: CtaVariant;
};

/**
 * Builds a gradient in the dark background colour from two opacities. `shade(0.22, 0.36)` starts
 * at 22% and ends at 36%, so the plate is darkened more towards the end.
 */
const shade = (above: number, below: number): Gradient => ({
  colors: [withOpacity(palette.nightfall, above), withOpacity(palette.nightfall, below)],
});

/**
 * The `Record` type makes the compiler demand an entry for each `AlertMode`, so a new mode cannot
 * be added without choosing its look.
 */
const looks: Record<AlertMode, ModeLook> = {
  DEFAULT: { plate: "edge", contentColor: "white", ctaVariant: "default" },
  ERR: { plate: "red", shade: shade(0.22, 0.36), contentColor: "white", ctaVariant: "default" },
  SUCCESS: { plate: "limegreen", shade: shade(0.32, 0.44), contentColor: "white", ctaVariant: "default" },
  REWARD: { plate: "nightfall90", contentColor: "goldenPoppy", ctaVariant: "reward" },
};

export const hitSlop = { top: rel(8), right: rel(8), bottom: rel(8), left: rel(8) };
export const paddingHorizontal = rel(12);
export const paddingHorizontalInRoom = rel(8);

type CoreAlertProps = {
  mode: AlertMode;
  /** Stands in front of the body, in bold. */
  title?: string;
  body?: string;
  /**
   * `icon`, `avatarUrl` and `avatar` are tested separately. Passing two of them draws both, side
   * by side.
   */
  icon?: IconName;
  avatarUrl?: string | null;
  avatar?: Avatar | null;
  /**
   * Runs for a press on the badge as well as on the banner around it. Leaving it out makes the
   * banner itself unpressable.
   */
  onPress?: () => void;
  onDismiss?: () => void;
  ctaLabel?: string;
  ctaIcon?: IconName;
  /** Shown instead of the badge and the close icon. */
  rightContentOverride?: (look: {
    /**
     * The override is handed the values worked out from the mode and the room, so its content can
     * match the rest of the banner.
     */
    ctaVariant: CtaVariant;
    iconSize: number;
    contentColor: PaletteColor;
  }) => ReactNode;
};

export const CoreAlert = ({
  mode,
  title,
  body,
  icon,
  avatarUrl,
  avatar,
  onPress,
  onDismiss,
  ctaLabel,
  ctaIcon,
  rightContentOverride,
}: CoreAlertProps) => {
  // In a room the banner is at least `rel(32)` high with icons of `rel(16)`. Elsewhere these are
  // `rel(48)` and `rel(24)`.
  const isInRoom = useIsInRoom();
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { plate, shade: plateShade, contentColor, ctaVariant } = looks[mode];
  const size = isInRoom ? inRoomSize : usualSize;
  const { iconSize, radius } = size;

  // The title is nested inside the body's text so that both wrap as one paragraph. The space is
  // added only when a body follows: "Mia" and "wants to play" give "Mia wants to play", while
  // "Mia" alone gets no trailing space.
  const text = (
    <PlioText type={size.text} color={contentColor} customStyle={isInRoom ? styles.textInRoom : styles.text}>
      {title ? (
        <PlioText type={size.boldText} color={contentColor}>
          {body ? `${title} ` : title}
        </PlioText>
      ) : null}
      {body}
    </PlioText>
  );

  // With an override, `ctaLabel` and `ctaIcon` have no effect. `onDismiss` then draws no icon, but
  // is still passed to `innerActions` below if the banner is pressable.
  const rightContent = rightContentOverride ? (
    rightContentOverride({ ctaVariant, iconSize, contentColor })
  ) : (
    <>
      {ctaLabel ? (
        <CoreButtonBadge variant={ctaVariant} icon={ctaIcon} label={ctaLabel} onPress={onPress} />
      ) : null}
      {onDismiss && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={staticTr(t("Dismiss"))}
          hitSlop={hitSlop}
          onPress={onDismiss}
        >
          <CoreIcon icon="close" size={iconSize} color={contentColor} />
        </TouchableOpacity>
      )}
    </>
  );

  // The order of the children is the order of painting: reward gradient, plate, shade, then the
  // content. In REWARD mode the plate is inset by `rewardFrame`, so the gradient beneath shows as
  // a thin frame. Its radius shrinks by the same amount, from `rel(12)` to `rel(12) - rel(2)`
  // outside a room, which keeps the frame even round the corners.
  const banner = (
    <View
      style={[
        styles.banner,
        { minHeight: size.minHeight, borderRadius: radius, paddingHorizontal: size.padding },
        isInRoom && styles.centred,
        isLandscape && styles.landscape,
      ]}
    >
      {mode === "REWARD" && (
        <GradientView gradient={palette.gradientReward} style={StyleSheet.absoluteFill} />
      )}
      <View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: palette[plate] },
          mode === "REWARD" && [styles.rewardPlate, { borderRadius: radius - rewardFrame }],
        ]}
      />
      {plateShade && <GradientView gradient={plateShade} style={StyleSheet.absoluteFill} />}
      {icon && <CoreIcon icon={icon} size={iconSize} color={contentColor} />}
      {avatarUrl ? (
        <Image
          source={{ uri: avatarUrl }}
          style={{ width: iconSize, height: iconSize, borderRadius: iconSize / 2 }}
        />
      ) : null}
      {avatar && <PlioAvatar avatar={avatar} size={iconSize} />}
      {text}
      {rightContent}
    </View>
  );

  // The close icon has its own touchable, so a banner without `onPress` can still be dismissed.
  if (!onPress) return banner;
  // A pressable groups its children into one accessible element, so the dismissal is also handed
  // to `innerActions`. The centring and the maximum width are repeated here because this wrapper,
  // not the banner, is now what the parent lays out.
  return (
    <Pressable
      accessibilityRole="button"
      {...innerActions(onDismiss ? [{ label: staticTr(t("Dismiss")), onPress: onDismiss }] : [])}
      onPress={onPress}
      style={[isInRoom && styles.centred, isLandscape && styles.landscape]}
    >
      {banner}
    </Pressable>
  );
};

/**
 * This and `inRoomSize` must keep the same keys, as the component reads whichever one applies. `as
 * const` keeps the text types as literals for `PlioText`.
 */
const usualSize = {
  iconSize: rel(24),
  text: "small",
  boldText: "smallBold",
  minHeight: rel(48),
  radius: rel(12),
  padding: paddingHorizontal,
} as const;

const inRoomSize = {
  iconSize: rel(16),
  text: "micro",
  boldText: "microBold",
  minHeight: rel(32),
  radius: rel(8),
  padding: paddingHorizontalInRoom,
} as const;

/**
 * Used for both the inset and the radius of the reward plate, which have to change together.
 */
const rewardFrame = rel(2);

/**
 * `text` takes up the free width and so pushes the badge and close icon to the far end.
 * `textInRoom` may only shrink, so the centred banner in a room is as narrow as its content, yet a
 * long text still gives way.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    paddingVertical: rel(6),
    overflow: "hidden",
  },
  centred: { alignSelf: "center" },
  landscape: { maxWidth: rel(377) },
  rewardPlate: { top: rewardFrame, right: rewardFrame, bottom: rewardFrame, left: rewardFrame },
  text: { flex: 1 },
  textInRoom: { flexShrink: 1 },
});
