/*
 * Draws a row of fixed height for a person, a group or an empty place, with a name, an optional
 * subtitle and optional content at the right end. The shape of `avatar` picks one of three avatar
 * components, and the type of `rightContent` decides whether it gets wrapped in text. The finished
 * content then goes into a plain view or, if there is an `onPress`, into a button. The only
 * outside state is the orientation, which decides about the side margins.
 */
import { useAtomValue } from "jotai";
import { isValidElement, type ReactElement, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { PlioText } from "@/components/PlioText";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import type { PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { innerActions, type InnerAction } from "@/components/touch/innerActions";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { TouchableOpacity } from "@/components/touch/touchables";

/** Fixed, so that lists need not measure their rows. */
export const CORE_USER_LIST_ROW_HEIGHT = rel(64);
const AVATAR_SIZE = rel(40);

type UserAvatar = {
  avatar: Avatar | null | undefined;
  onlineStatus?: string | null;
  joinable?: boolean | null;
};
type GroupAvatar = { emoji?: string | null; appId?: number | null };
type StackedContent = { top?: ReactNode; bottom?: ReactNode };

export type CoreUserListRowProps = {
  name: string;
  /** An object with the field `avatar`, even if that is empty, is a person; any other is a group. */
  avatar?: UserAvatar | GroupAvatar | null;
  afterName?: ReactNode;
  subtitle?: ReactNode;
  subtitleColor?: PaletteColor;
  subtitleChevron?: boolean;
  /**
   * A string or number becomes small text, and an element is drawn as it is. An object with `top`
   * and `bottom` gives two lines, for which the same rule holds. Zero is shown, because only null
   * and undefined leave the right side out.
   */
  rightContent?: string | number | ReactElement | StackedContent | null;
  /** The functions of the buttons in `rightContent`, for screen readers. */
  actions?: readonly InnerAction[];
  /**
   * Without it the row is a plain view, and `actions` and `disabled` have no effect.
   */
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Only dims the row. It does not stop taps; that is what `disabled` is for.
   */
  greyedOut?: boolean;
};

const RowAvatar = ({ avatar }: Pick<CoreUserListRowProps, "avatar">) => {
  // Must come first, because `in` throws on null and undefined.
  if (!avatar) return <PlioAvatar size={AVATAR_SIZE} />;
  // `in` looks for the key and not at its value: `{ avatar: undefined }` goes on to the person
  // below, while `{ emoji: "🦙" }` and even `{}` end here as groups.
  if (!("avatar" in avatar)) return <CoreGroupAvatar {...avatar} size={AVATAR_SIZE} />;
  return (
    <PlioUserAvatarWithStatusIndicator
      diameter={AVATAR_SIZE}
      avatar={avatar.avatar}
      onlineStatus={avatar.onlineStatus}
      joinable={avatar.joinable ?? false}
    />
  );
};

/**
 * React Native accepts bare strings and numbers only inside a text component, so they are wrapped
 * here. Null and undefined pass through and draw nothing.
 */
const sideText = (content: ReactNode) =>
  typeof content === "string" || typeof content === "number" ? (
    <PlioText type="small" color="veryLightGrey" align="right">
      {content}
    </PlioText>
  ) : (
    content
  );

/**
 * An element is an object too, so `isValidElement` has to tell it from a `{ top, bottom }` pair.
 * Without that check an element would be read as a pair with both parts missing, and nothing would
 * appear.
 */
const RightContent = ({ content }: { content: NonNullable<CoreUserListRowProps["rightContent"]> }) => (
  <View style={styles.right}>
    {typeof content !== "object" || isValidElement(content) ? (
      sideText(content)
    ) : (
      <>
        {sideText(content.top)}
        {sideText(content.bottom)}
      </>
    )}
  </View>
);

export const CoreUserListRow = ({
  name,
  avatar,
  afterName,
  subtitle,
  subtitleColor = "veryLightGrey",
  subtitleChevron = false,
  rightContent,
  actions = [],
  onPress,
  disabled = false,
  greyedOut = false,
}: CoreUserListRowProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const style = [styles.row, !isLandscape && styles.margins, greyedOut && styles.greyedOut];
  // Name and subtitle may shrink to a single cut-off line, so that `afterName` and the small arrow
  // keep their room. An empty subtitle leaves out its whole line, and the name is then centred
  // alone.
  const content = (
    <>
      <RowAvatar avatar={avatar} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <PlioText type="helperBold" colorType="light" numberOfLines={1} customStyle={styles.shrinking}>
            {name}
          </PlioText>
          {afterName}
        </View>
        {subtitle ? (
          <View style={styles.subtitle}>
            <PlioText type="small" color={subtitleColor} numberOfLines={1} customStyle={styles.shrinking}>
              {subtitle}
            </PlioText>
            {subtitleChevron && <CoreIcon icon="arrowRight" size={rel(12)} color={subtitleColor} />}
          </View>
        ) : null}
      </View>
      {rightContent !== undefined && rightContent !== null && <RightContent content={rightContent} />}
    </>
  );
  if (!onPress) return <View style={style}>{content}</View>;
  // The row's own `disabled`, `onPress` and `style` come after the spread, so they win over props
  // of the same names from `innerActions`.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...innerActions(actions)}
      disabled={disabled}
      onPress={onPress}
      style={style}
    >
      {content}
    </TouchableOpacity>
  );
};

/**
 * `texts` takes the free width, which pushes the right content to the end of the row.
 */
const styles = StyleSheet.create({
  row: { height: CORE_USER_LIST_ROW_HEIGHT, flexDirection: "row", alignItems: "center", gap: rel(8) },
  margins: { marginHorizontal: rel(16) },
  greyedOut: { opacity: 0.4 },
  texts: { flex: 1, gap: rel(2) },
  line: { flexDirection: "row", alignItems: "center", gap: rel(4) },
  subtitle: { flexDirection: "row", alignItems: "center", gap: rel(2) },
  shrinking: { flexShrink: 1 },
  right: { alignItems: "flex-end", gap: rel(2) },
});
