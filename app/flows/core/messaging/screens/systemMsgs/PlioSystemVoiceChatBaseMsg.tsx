/*
 * Lays out a room card: the sender's avatar or an empty gap, the card with its texts and two
 * avatars, and the time below. The caller supplies the words, the avatars and the tap handlers,
 * while isActive and isDanger choose among three looks. The same inner content is built once and
 * placed in whichever frame applies.
 */
import { Image, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import type { PlacedMsg } from "../msgs/msgProps";
import { MsgTime } from "../msgs/MsgTime";
import { SenderAvatar } from "../msgs/SenderAvatar";
import { PlioSystemVoiceChatMsgAvatars, type CardAvatar } from "./PlioSystemVoiceChatMsgAvatars";

/**
 * The avatars are a pair in a fixed order, inviter first. Leaving out a handler disables the part
 * it belongs to.
 */
type PlioSystemVoiceChatBaseMsgProps = Pick<PlacedMsg, "isMsgByAppUser" | "msg"> & {
  title: string;
  text: string;
  avatars: [CardAvatar, CardAvatar];
  isActive?: boolean;
  isDanger?: boolean;
  onPress?: () => void;
  onPressAvatar?: () => void;
};

/** The card for a room in a conversation. */
export const PlioSystemVoiceChatBaseMsg = ({
  msg,
  title,
  text,
  avatars,
  isActive = false,
  isDanger = false,
  onPress,
  isMsgByAppUser,
  onPressAvatar,
}: PlioSystemVoiceChatBaseMsgProps) => {
  // Danger wins over active, so exactly one of the three frames below is drawn. The avatars still
  // follow isActive itself: an active card in danger would show the arrow without the glow.
  const isLit = isActive && !isDanger;
  const card = (
    <>
      <View style={styles.texts}>
        <PlioText type="bodyBold" colorType="light" numberOfLines={2}>
          {title}
        </PlioText>
        <PlioText type="small" colorType="light">
          {text}
        </PlioText>
      </View>
      <PlioSystemVoiceChatMsgAvatars avatars={avatars} isAvatarOverlapping={!isActive} />
    </>
  );
  return (
    <View style={styles.row}>
      {isMsgByAppUser ? (
        <View style={styles.gap} />
      ) : (
        <SenderAvatar userId={msg.systemInitiatorUserId} onPress={onPressAvatar} />
      )}
      <View style={styles.column}>
        <Pressable accessibilityRole={onPress && "button"} disabled={!onPress} onPress={onPress}>
          {isDanger && (
            <GradientView gradient={palette.gradientDanger} style={[styles.card, styles.danger]}>
              {card}
            </GradientView>
          )}
          {isLit && (
            <GradientView gradient={palette.gradientCyan} style={styles.ring}>
              <GradientView gradient={palette.gradientCyanPurple} style={styles.card}>
                {card}
              </GradientView>
            </GradientView>
          )}
          {!isDanger && !isLit && <View style={[styles.card, styles.calm]}>{card}</View>}
        </Pressable>
        <MsgTime createdAt={msg.createdAt} />
      </View>
      {isLit && <Image source={nativeAssets.artGlowMsg} style={styles.glow} />}
    </View>
  );
};

/**
 * The ring is padding around the inner card, so its outer radius is the card's 12 plus the
 * border's 3, which keeps both curves parallel.
 */
const BORDER = rel(3);
const RADIUS = rel(12);

/**
 * The gap of 32 stands in for the sender's avatar of 24 with its margin of 8, so cards line up on
 * both sides. The glow lies over the row and must ignore touches, or it would take taps meant for
 * the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-end" },
  gap: { width: rel(32) },
  column: { flex: 1, gap: rel(4) },
  card: {
    minHeight: rel(80),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: rel(12),
    padding: rel(16),
    borderRadius: RADIUS,
    overflow: "hidden",
  },
  calm: { backgroundColor: palette.christalle },
  danger: { borderWidth: BORDER, borderColor: palette.goldenPoppy },
  ring: { padding: BORDER, borderRadius: RADIUS + BORDER, overflow: "hidden" },
  texts: { flex: 1, gap: rel(4) },
  glow: {
    position: "absolute",
    top: rel(-24),
    left: rel(5),
    width: rel(124),
    height: rel(69),
    pointerEvents: "none",
  },
});
