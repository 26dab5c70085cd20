/*
 * Shows the room's header in several states, each with other content below it. The stories go
 * through `Header`, which fills in handlers that do nothing and common settings, so that a story
 * names only what matters to it.
 */
import type { ComponentProps } from "react";
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import { LoadingGame } from "@/gameHost/LoadingGame";
import type { RoommateInfo } from "@/roomEngine/userRoom/roommateInfo";
import { RoomLanding } from "./components/RoomLanding";
import { RoomWaitingStatus } from "./components/RoomWaitingStatus";
import { RoomHeader } from "./RoomHeader/RoomHeader";

export default { title: "Voice chat (broken)" };

const noop = () => undefined;

/**
 * A function, because each call must give another id: the header's pill uses the ids as keys. The
 * ids also change whenever a story renders again.
 */
const roommate = (): RoommateInfo => ({
  roommateId: Math.random(),
  displayName: "Roommate",
  avatar: [337, 105, 329, 673, 341, 362, 353, 270, 579, 566, 483, 476],
  playerId: 11,
  connectionStatus: "CONNECTED",
  roommateMuted: false,
});

const game = { title: "SuperGame", previewImgUrl: nerroUrlFromSlug("games/snail-derby/preview.jpg") };

type HeaderProps = ComponentProps<typeof RoomHeader>;
/**
 * The picked props must be given by each story; the others may be, to replace a default.
 */
type Variant = Pick<
  HeaderProps,
  "content" | "isSelfMuted" | "roommates" | "maxRoommateCount" | "isGameRunning"
> &
  Partial<HeaderProps>;

/**
 * The variant is spread last, so that its values win over the defaults above it.
 */
const Header = (variant: Variant) => (
  <RoomHeader
    isMuteChangeProcessing={false}
    isLeaveDisabled={false}
    isGameMuted={false}
    appUserPlayerId={1}
    otherUsersInRoomOrInvited
    gameSelected
    disableInvite={false}
    onPressMic={noop}
    onPressInvite={noop}
    onPressGames={noop}
    onPressLeave={noop}
    onPressRestart={noop}
    onToggleGameMute={noop}
    onPressRoommate={noop}
    onPressAudio={noop}
    {...variant}
  />
);

/**
 * Shared by the stories that need an empty room with the landing page. `isInitiallyOpen` is not
 * given, so the header's own default applies.
 */
const RoomHeaderWithPopup = () => (
  <Header content={<RoomLanding />} isSelfMuted={false} roommates={[]} maxRoommateCount={4} isGameRunning />
);

export const HeaderCollapsed = { name: "Header collapsed", render: () => <RoomHeaderWithPopup /> };

export const HeaderExpanded = {
  name: "Header expanded",
  // Four others and the user make five people, one below the limit of six.
  render: () => (
    <Header
      content={<RoomLanding />}
      isInitiallyOpen
      isSelfMuted
      roommates={[roommate(), roommate(), roommate(), roommate()]}
      maxRoommateCount={6}
      isGameRunning
    />
  ),
};

/**
 * `game` supplies the title and preview, here and in the waiting story.
 */
export const LoadingState = () => (
  <Header
    content={<LoadingGame {...game} />}
    isInitiallyOpen={false}
    isSelfMuted={false}
    roommates={[roommate()]}
    maxRoommateCount={4}
    isGameRunning={false}
  />
);

export const RoomLandingWithGames = {
  name: "Room Landing with Games",
  render: () => <RoomHeaderWithPopup />,
};

export const RoomLandingWithInvite = {
  name: "Room Landing with Invite",
  render: () => <RoomHeaderWithPopup />,
};

/**
 * One roommate and the user are two people, fewer than the three that the game asks for.
 */
export const WaitingState = () => (
  <Header
    content={<RoomWaitingStatus minPlayers={3} {...game} />}
    isInitiallyOpen={false}
    isSelfMuted={false}
    roommates={[roommate()]}
    maxRoommateCount={4}
    isGameRunning={false}
  />
);
