/*
 * Lays out one row for both people and groups: avatar, name with a badge, and an icon button at
 * the right. It knows nothing about invitations; the callers choose the icon, label and callbacks.
 * The button and the rest of the row have separate press handlers, and the two disabling props
 * differ in how much they block.
 */
import { StyleSheet, View } from "react-native";
import Animated, { Easing, FadeIn, FadeOut, LayoutAnimationConfig } from "react-native-reanimated";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { wp } from "@/utils/screenPercentages";
import type { InviteListItem } from "../inviteListItem";

type RowProps = {
  title: string;
  subtitle?: string;
  avatar: InviteListItem["avatar"];
  badge?: { hasCheckmark: boolean; text?: string };
  actionImage: IconName;
  /** For screen readers. */
  actionLabel: string;
  /**
   * Blocks only the button, so that the row can still be opened. `CTADisabled` blocks both.
   */
  actionDisabled?: boolean;
  /** Whether an action for this row is running. */
  CTADisabled: boolean;
  /**
   * Left out when there is nothing to do, as for somebody who is in the room already.
   */
  onCTAPress?: () => void;
  onLeftPress: () => void;
};

const fade = {
  entering: FadeIn.duration(250).easing(Easing.in(Easing.cubic)),
  exiting: FadeOut.duration(250).easing(Easing.out(Easing.cubic)),
};

/**
 * The checkmark and the text fade separately, so the text can go when an action ends while the
 * checkmark stays.
 */
const Badge = ({ hasCheckmark, text }: NonNullable<RowProps["badge"]>) => (
  <View style={styles.badge}>
    {hasCheckmark && (
      <Animated.View {...fade}>
        <CoreIcon icon="checkmark" size={rel(12)} color="lilac" />
      </Animated.View>
    )}
    {text && (
      <Animated.View {...fade}>
        <PlioText type="micro" color="lilac" numberOfLines={1}>
          {text}
        </PlioText>
      </Animated.View>
    )}
  </View>
);

/** A person or a group, with a button for the one action that is possible. */
export const Row = ({
  title,
  subtitle,
  avatar,
  badge,
  actionImage,
  actionLabel,
  actionDisabled = false,
  CTADisabled,
  onCTAPress,
  onLeftPress,
}: RowProps) => {
  const isDisabled = CTADisabled || actionDisabled;
  // Marks people and groups who are invited already. The colour for a disabled button goes before
  // it.
  const iconColor = badge?.hasCheckmark ? "lilac" : "white";
  // `skipEntering` applies to what is there when the row mounts: a badge that the row starts with
  // appears at once, and only a later one fades in. Without it, badges would fade in whenever
  // scrolling mounts their rows.
  return (
    <CoreUserListRow
      avatar={avatar}
      name={title}
      afterName={
        <LayoutAnimationConfig skipEntering>
          <Badge hasCheckmark={badge?.hasCheckmark ?? false} text={badge?.text} />
        </LayoutAnimationConfig>
      }
      subtitle={subtitle}
      subtitleChevron={Boolean(subtitle)}
      rightContent={
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${actionLabel}, ${title}`}
          disabled={isDisabled}
          hitSlop={touchMargin}
          onPress={onCTAPress}
        >
          <CoreIcon icon={actionImage} color={isDisabled ? "amethystSmoke" : iconColor} />
        </TouchableOpacity>
      }
      actions={onCTAPress && !isDisabled ? [{ label: actionLabel, onPress: onCTAPress }] : []}
      disabled={CTADisabled}
      onPress={onLeftPress}
    />
  );
};

/**
 * Reaches furthest to the left, so that a press well beside the icon still counts as a press on
 * the button.
 */
const touchMargin = { top: rel(20), bottom: rel(20), right: rel(20), left: wp(30) };

const styles = StyleSheet.create({
  badge: { flexDirection: "row", alignItems: "center", gap: rel(4) },
});
