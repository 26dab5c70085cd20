/*
 * Connects the shared `Roommates` view to the room's live state for use at the top of an
 * invitation page. Roommates, mute state, game and player id are read through hooks, so the
 * avatars follow the room while the page is open, and a press on one opens that person's profile.
 */
import { useAtomValue } from "jotai";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import { useGameId, usePlayerId } from "@/roomEngine/readModel/room";
import { useRoommates } from "@/roomEngine/readModel/roommates";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { Roommates } from "../../components/Roommates/Roommates";
import { useMute } from "../../useMute";
import { inviteListHeaderWidthLandscape } from "./list/inviteListLayout";

/**
 * The profile is opened outside any group, hence `groupId: null`, with friend requests allowed.
 */
const openProfile = (aboutUserId: number) =>
  navigate("PUBLIC_PROFILE", {
    aboutUserId,
    requestSource: "REQUEST_DURING_ROOM",
    groupId: null,
    popToTopAfterReportOrRemove: false,
    allowFriendRequest: true,
  });

/** Everybody who is in the room already. */
export const RoomPeople = () => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const maxRoommateCount = useTypedSelector(({ room }) => room.maxRoommateCount);
  // The hooks among the props run on each render in a fixed order, so none of them may be made
  // conditional. In landscape the avatars shrink from 72 to 54 and fill six columns across the
  // header's width, with no padding.
  return (
    <Roommates
      roommates={useRoommates()}
      maxRoommateCount={maxRoommateCount}
      isSelfMuted={useMute().isMuted}
      isGameRunning={useGameId() !== null}
      appUserPlayerId={usePlayerId()}
      onPressRoommate={openProfile}
      noInviteButton
      avatarSize={rel(isLandscape ? 54 : 72)}
      avatarRingThickness={2}
      landscapeColumns={6}
      landscapeContentWidth={inviteListHeaderWidthLandscape}
      landscapeContentPaddingHorizontal={0}
    />
  );
};
