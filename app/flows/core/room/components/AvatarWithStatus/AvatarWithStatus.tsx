import { Image, StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { theme } from "@/components/tokens/theme";
import type { RoommateConnectionStatus } from "@/roomEngine/roommate/connectionStatus";
import { AnimatedConnectingRing } from "./AnimatedConnectingRing";

type AvatarWithStatusProps = {
  /** Chooses the ring: it turns while connecting, and stands still when connected. */
  connectionStatus?: RoommateConnectionStatus;
  avatar?: Avatar | null;
  spectator?: boolean;
  muted?: boolean;
  /** Includes the ring. */
  size?: number;
  ringThickness?: number;
};

const circle = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 });

const Ring = ({ status, size }: { status?: RoommateConnectionStatus; size: number }) => {
  if (status === "CONNECTED")
    return <GradientView gradient={palette.gradientConnectedRing} style={[styles.ring, circle(size)]} />;
  if (status !== "CONNECTING" && status !== "RECONNECTING") return null;
  return <AnimatedConnectingRing key={status} reconnecting={status === "RECONNECTING"} />;
};

export const AvatarWithStatus = ({
  connectionStatus,
  avatar,
  spectator = false,
  muted = false,
  size = 48,
  ringThickness = 3,
}: AvatarWithStatusProps) => {
  const diameter = size - 4 * ringThickness;
  const badgeSize = size / 4;
  return (
    <View style={[styles.centered, { width: size, height: size }]}>
      <Ring status={connectionStatus} size={size} />
      <PlioAvatar avatar={avatar} size={diameter} />
      {muted && (
        <View style={[styles.centered, styles.muted, circle(diameter)]}>
          <Image
            source={nativeAssets.iconMicOffLight}
            resizeMode="contain"
            style={{ width: (diameter * 2) / 3, height: (diameter * 2) / 3 }}
          />
        </View>
      )}
      {spectator && (
        <View
          style={[
            styles.centered,
            styles.spectator,
            circle(badgeSize),
            { right: ringThickness, bottom: ringThickness },
          ]}
        >
          <Image source={nativeAssets.iconSpectator} resizeMode="contain" style={styles.spectatorIcon} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  centered: { alignItems: "center", justifyContent: "center" },
  ring: { position: "absolute", overflow: "hidden" },
  muted: { position: "absolute", backgroundColor: theme.colors.roommateAvatarOverlay },
  spectator: { position: "absolute", backgroundColor: theme.colors.light },
  spectatorIcon: { width: "80%", height: "80%" },
});
