import { memo } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreAnimatedLiveBackground } from "../icons/CoreAnimatedLiveBackground";
import { CoreIcon } from "../icons/CoreIcon";
import { CoreRotating } from "../icons/CoreRotating";
import { staticTr, t } from "@/translation/tr";
import { PlioAvatar } from "./PlioAvatar";
import { PlioStatusIndicator, STATUS_INDICATOR_RATIO } from "./PlioStatusIndicator";

type PlioUserAvatarWithStatusIndicatorProps = {
  diameter: number;
  avatar?: Avatar | null;
  composite?: boolean;
  onlineStatus?: string | null;
  /** Whether the friend's room has a free place. */
  joinable?: boolean;
  /** Adds a ring and a "Join" badge to a friend who can be joined. */
  useJoinButton?: boolean;
};

const JoinLook = ({ diameter }: { diameter: number }) => (
  <>
    <CoreRotating turnDuration={1000} direction="counterclockwise" style={styles.ring}>
      <Image source={nativeAssets.artAvatarLiveBorder} style={{ width: diameter, height: diameter }} />
    </CoreRotating>
    <View style={styles.badgePlace}>
      <View style={styles.badge}>
        <CoreAnimatedLiveBackground />
        <CoreIcon icon="game" size={rel(12)} />
        <PlioText type="microBold" colorType="light">
          {staticTr(t("Join"))}
        </PlioText>
      </View>
    </View>
  </>
);

export const PlioUserAvatarWithStatusIndicator = memo(function PlioUserAvatarWithStatusIndicator({
  diameter,
  avatar,
  composite,
  onlineStatus,
  joinable = false,
  useJoinButton = false,
}: PlioUserAvatarWithStatusIndicatorProps) {
  return (
    <View style={{ width: diameter, height: diameter }}>
      <PlioAvatar
        size={diameter}
        avatar={avatar}
        composite={composite}
        isInactive={onlineStatus === "INACTIVE"}
      />
      {useJoinButton && joinable && onlineStatus === "ROOM" ? (
        <JoinLook diameter={diameter} />
      ) : (
        <PlioStatusIndicator
          status={onlineStatus}
          size={diameter * STATUS_INDICATOR_RATIO}
          style={styles.corner}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  corner: { position: "absolute", right: 0, bottom: 0 },
  ring: { position: "absolute" },
  // Wider than the avatar, because the badge is wider than a small one.
  badgePlace: {
    position: "absolute",
    left: rel(-40),
    right: rel(-40),
    bottom: rel(-4),
    alignItems: "center",
  },
  badge: {
    height: rel(16),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(2),
    paddingHorizontal: rel(6),
    borderRadius: rel(8),
    overflow: "hidden",
  },
});
