import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { staticTr, t } from "@/translation/tr";
import {
  contentPaddingHorizontal,
  contentPaddingHorizontalLandscape,
  contentWidthLandscape,
  contentWidthPortrait,
} from "../headerPanelSizes";
import { RoommateAvatarWithStatus } from "./RoommateAvatarWithStatus";
import { RoommateInviteButton } from "./RoommateInviteButton";

type RoommatesProps = {
  /** Without the user, who is always shown first. */
  roommates: RoommateInfo[];
  onPressRoommate: (roommateId: number) => void;
  onInvitePress?: () => void;
  isSelfMuted?: boolean;
  /** Includes the user. */
  maxRoommateCount: number | null;
  appUserPlayerId?: number | null;
  isGameRunning?: boolean;
  noInviteButton?: boolean;
  avatarSize?: number;
  avatarRingThickness?: number;
  landscapeColumns?: number;
  landscapeContentWidth?: number;
  landscapeContentPaddingHorizontal?: number;
};

/** Without the connection to the room there is no sound, so the user's own ring turns until it is there. */
const getUserConnectionStatus = (status: SocketConnectionStatus | null) =>
  status === "CONNECTED" || status === "RECONNECTING" ? status : "CONNECTING";

type Grid = { width: number; padding: number; avatarSize: number; columns: number };

/** The space between two columns, a little smaller than possible, so that rounding never breaks a row. */
const calculateGap = ({ width, padding, avatarSize, columns }: Grid): number =>
  (width - padding - avatarSize * columns) / (columns - 1) - 0.5;

const SMALLEST_GAP = rel(4);

/** The wanted size, or less if the screen is too narrow for it. */
const fitAvatar = ({ width, padding, avatarSize, columns }: Grid): number =>
  Math.min(avatarSize, Math.floor((width - padding) / columns - SMALLEST_GAP));

/** Everybody in the room, and the next free place. */
export const Roommates = ({
  roommates,
  onPressRoommate,
  onInvitePress,
  isSelfMuted = false,
  maxRoommateCount,
  appUserPlayerId,
  isGameRunning = false,
  noInviteButton = false,
  avatarSize = rel(72),
  avatarRingThickness,
  landscapeColumns = 4,
  landscapeContentWidth = contentWidthLandscape,
  landscapeContentPaddingHorizontal = contentPaddingHorizontalLandscape,
}: RoommatesProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const socketStatus = useAtomValue(roomSocketConnectionStatusAtom);
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const profile = currentUser?.userProfileEditable;

  const space = isLandscape
    ? {
        width: landscapeContentWidth,
        padding: landscapeContentPaddingHorizontal,
        columns: landscapeColumns,
      }
    : { width: contentWidthPortrait, padding: contentPaddingHorizontal, columns: 4 };
  const size = fitAvatar({ ...space, avatarSize });
  const columnGap = calculateGap({ ...space, avatarSize: size });
  const look = { size, ringThickness: avatarRingThickness, onPress: onPressRoommate };
  const hasFreePlace = maxRoommateCount !== null && roommates.length + 1 < maxRoommateCount;

  return (
    <View style={[styles.grid, { columnGap }]}>
      <RoommateAvatarWithStatus
        {...look}
        isAppUser
        roommateId={currentUser?.id}
        label={profile?.displayName ?? ""}
        avatar={profile?.avatar}
        connectionStatus={getUserConnectionStatus(socketStatus)}
        spectator={isGameRunning && !appUserPlayerId}
        muted={isSelfMuted}
      />
      {roommates.map(({ roommateId, displayName, avatar, connectionStatus, playerId, roommateMuted }) => (
        <RoommateAvatarWithStatus
          {...look}
          key={roommateId}
          roommateId={roommateId}
          label={displayName}
          avatar={avatar}
          connectionStatus={connectionStatus}
          spectator={isGameRunning && !playerId}
          muted={roommateMuted === true}
        />
      ))}
      {!noInviteButton && hasFreePlace && (
        <RoommateInviteButton label={staticTr(t("Invite"))} size={size} onPress={onInvitePress} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", rowGap: rel(8) },
});
