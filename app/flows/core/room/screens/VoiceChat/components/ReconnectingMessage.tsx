import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { staticTr, t } from "@/translation/tr";
import { AvatarWithStatus } from "../../../components/AvatarWithStatus/AvatarWithStatus";
import { LeaveButton } from "./LeaveButton";

/** Shown while the connection to the room is lost. The room can be seen below it, but not used. */
export const ReconnectingMessage = ({
  connectionStatus,
}: {
  connectionStatus: "RECONNECTING" | "DISCONNECTED";
}) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const isReconnecting = connectionStatus === "RECONNECTING";
  return (
    <View style={styles.veil}>
      <View style={styles.shade} />
      <AvatarWithStatus
        avatar={currentUser?.userProfileEditable?.avatar}
        connectionStatus={isReconnecting ? "RECONNECTING" : "PEER_ENDED"}
        size={AVATAR_SIZE}
        ringThickness={rel(6)}
      />
      <View style={!isLandscape && styles.hanging}>
        <View style={styles.below}>
          <PlioText type="subheadingBold" colorType="light" align="center">
            {staticTr(isReconnecting ? t("Reconnecting…") : t("Connecting…"))}
          </PlioText>
          <LeaveButton />
        </View>
      </View>
    </View>
  );
};

const AVATAR_SIZE = rel(128);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.gameOverlayBackground,
  },
  // Hides the room's texts behind the avatar.
  shade: {
    position: "absolute",
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    boxShadow: `0px 0px ${rel(48)}px ${rel(56)}px ${palette.nightfall90}`,
  },
  // Without height, so that the avatar alone is centred.
  hanging: { height: 0 },
  below: { alignItems: "center", gap: rel(24), paddingTop: rel(24) },
});
