/*
 * Lays out one written message: sender avatar, name, optional link card, the content and the time.
 * The user's own messages sit on the right without avatar or name, those of others on the left.
 * Text kinds get a gradient bubble around the same content that other kinds show bare.
 */
import { type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { skipTr } from "@/translation/tr";
import { useProfileQuery } from "../../useProfileQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";
import type { PlacedMsg } from "./msgProps";
import { MsgTime } from "./MsgTime";
import { SenderAvatar } from "./SenderAvatar";

type PlioBaseMsgProps = PlacedMsg & {
  /** Texts are drawn in a bubble, pictures and large emoji without one. */
  isTextType: boolean;
  linkPreview?: ReactNode;
  /**
   * Without it the content is a plain view that does not react to touches.
   */
  onPress?: () => void;
  children: ReactNode;
};

/** Conversations of two friends show no names. */
const SenderName = ({ senderId }: { senderId: number }) => {
  // Both hooks run before the early return for friends, because React requires the same hooks on
  // each render.
  const { group } = useSelectedMsgsGroup();
  const { profile } = useProfileQuery({ id: senderId, fetchPolicy: "cache-first" });
  const { msgDisplayNameColors: colors } = palette;
  if (group?.type === "FRIEND") return null;
  // The remainder ties a color to the id, so a sender keeps it in all messages. With 8 colors, for
  // example, sender 21 gets index 5. Two members can share a color.
  return (
    <PlioText type="microBold" customStyle={{ color: colors[senderId % colors.length] }} numberOfLines={1}>
      {skipTr(profile?.displayName ?? "")}
    </PlioText>
  );
};

/** The frame of all messages that people write, with sender and time. */
export const PlioBaseMsg = ({
  msg,
  senderId,
  isMsgByAppUser,
  isSameSenderAsPreviousMsg,
  isTextType,
  linkPreview,
  onPress,
  onPressAvatar,
  children,
}: PlioBaseMsgProps) => {
  // The name appears only above the first of several messages in a row by the same person, and not
  // when the sender is unknown.
  const content = (
    <>
      {!isMsgByAppUser && !isSameSenderAsPreviousMsg && senderId !== null && (
        <SenderName senderId={senderId} />
      )}
      {linkPreview}
      {children}
      <MsgTime createdAt={msg.createdAt} />
    </>
  );
  const look = isMsgByAppUser ? styles.ownBubble : styles.othersBubble;
  const framed = isTextType ? (
    <GradientView
      gradient={isMsgByAppUser ? palette.gradientPurple : palette.gradientGlass}
      style={[styles.bubble, look]}
    >
      {content}
    </GradientView>
  ) : (
    content
  );

  // Later messages of a run get a gap in place of the avatar, which keeps their bubbles in line
  // with the first one. Pressing fades the content only if there is a link card; other pressable
  // messages give no visual feedback here.
  return (
    <View style={[styles.row, isMsgByAppUser && styles.ownRow]}>
      {!isMsgByAppUser &&
        (isSameSenderAsPreviousMsg ? (
          <View style={styles.gap} />
        ) : (
          <SenderAvatar userId={senderId} onPress={onPressAvatar} />
        ))}
      {onPress ? (
        <Pressable
          onPress={onPress}
          style={({ pressed }) => [styles.content, pressed && linkPreview ? styles.pressed : null]}
        >
          {framed}
        </Pressable>
      ) : (
        <View style={styles.content}>{framed}</View>
      )}
    </View>
  );
};

const RADIUS = rel(12);

/**
 * The maximum width keeps long texts from filling the row, and the hidden overflow clips the
 * gradient to the rounded corners.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-end" },
  ownRow: { justifyContent: "flex-end" },
  gap: { width: rel(32) },
  content: { maxWidth: rel(280), flexShrink: 1 },
  pressed: { opacity: 0.2 },
  bubble: {
    paddingTop: rel(8),
    paddingBottom: rel(6),
    paddingHorizontal: rel(12),
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  // The square corner points to the sender.
  ownBubble: { borderBottomRightRadius: 0 },
  othersBubble: { borderBottomLeftRadius: 0 },
});
