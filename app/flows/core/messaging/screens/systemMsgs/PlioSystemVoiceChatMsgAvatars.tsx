/*
 * Draws the two avatars of a room card, either overlapping or with a moving arrow between them.
 * The arrow's position comes from useArrowPosition, which all arrows share, so they stay in step.
 * An avatar is treated as a group's when it has an emoji key, even if the emoji is null.
 */
import { Animated, Image, StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { nativeAssets } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import { useArrowPosition } from "./arrowMovement";

/** A person, a group, or somebody unknown. */
export type CardAvatar = Avatar | { emoji: string | null; appId: number | null } | null | undefined;

const SIZE = rel(32);
const SLOT = rel(9);

const OneAvatar = ({ avatar }: { avatar: CardAvatar }) =>
  avatar && "emoji" in avatar ? (
    <CoreGroupAvatar {...avatar} size={SIZE} />
  ) : (
    <PlioAvatar avatar={avatar} size={SIZE} />
  );

const MovingArrow = () => {
  // With a slot of 9 the arrow shifts from 2.7 to 7.2, on top of the -4.5 at which its place
  // begins.
  const translateX = useArrowPosition().interpolate({
    inputRange: [0, 1],
    outputRange: [0.3 * SLOT, 0.8 * SLOT],
  });
  return (
    <View style={styles.slot}>
      <Animated.View style={[styles.arrowPlace, { transform: [{ translateX }] }]}>
        <Image source={nativeAssets.artAvatarArrowDarkContent} resizeMode="contain" style={styles.arrow} />
      </Animated.View>
    </View>
  );
};

type Props = { avatars: [CardAvatar, CardAvatar]; isAvatarOverlapping: boolean };

/** Who invited whom: the first avatar is the inviter. */
export const PlioSystemVoiceChatMsgAvatars = ({ avatars: [first, second], isAvatarOverlapping }: Props) => {
  // Null counts as a person here, so an unknown second avatar overlaps too, while a group's avatar
  // keeps its full width.
  const isPerson = !(second && "emoji" in second);
  return (
    <View style={styles.row}>
      <View style={styles.above}>
        <OneAvatar avatar={first} />
      </View>
      {!isAvatarOverlapping && <MovingArrow />}
      <View style={isAvatarOverlapping && isPerson && styles.overlapped}>
        <OneAvatar avatar={second} />
      </View>
    </View>
  );
};

/**
 * The overlap is a fifth of 32, or 6.4. The arrow is wider than its slot, so the slot needs the
 * higher zIndex to lie over the first avatar.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  above: { zIndex: 1 },
  overlapped: { marginLeft: -SIZE / 5 },
  slot: { width: SLOT, height: SIZE, zIndex: 2, justifyContent: "center" },
  arrowPlace: { position: "absolute", left: -SLOT / 2 },
  arrow: { width: rel(14), height: rel(14) },
});
