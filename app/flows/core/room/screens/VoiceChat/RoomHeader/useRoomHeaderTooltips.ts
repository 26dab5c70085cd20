import { useAtomValue } from "jotai";
import { useMemo, useState } from "react";
import { staticTr, t } from "@/translation/tr";
import { inviteButtonPressedTimesAtom } from "../../../inviteButtonPressedTimesAtom";

export type RoomHeaderTooltip = {
  text: string;
  /** Has a cross that calls `onDismiss`. */
  dismissible: boolean;
  onDismiss?: () => void;
  /** The button sparkles while it shows. */
  highlight?: boolean;
  /** The button stands at the left edge of the screen: there is no room for the half of the box. */
  leftEdgeAndWide?: boolean;
};

/** Who has pressed it as often as this knows what it does. */
const PRESSES_TO_LEARN = 3;

type HeaderFacts = {
  /** Null until the room is there: only it knows whether the user comes in muted. */
  muted: boolean | null;
  otherUsersInRoomOrInvited: boolean;
  gameSelected: boolean;
  headerCollapsed: boolean;
};

/** The hints at the header's buttons. What the user has put away stays away for as long as the room is shown. */
export const useRoomHeaderTooltips = (facts: HeaderFacts) => {
  const { muted, otherUsersInRoomOrInvited, gameSelected, headerCollapsed } = facts;
  // Until the stored count has been read, the user counts as experienced: no hint shows up only to vanish.
  const pressedTimes = useAtomValue(inviteButtonPressedTimesAtom) ?? PRESSES_TO_LEARN;
  const [isMuteDismissed, setIsMuteDismissed] = useState(false);
  const [isInviteDismissed, setIsInviteDismissed] = useState(false);
  // Who could be heard at any time has muted themselves.
  if (muted === false && !isMuteDismissed) setIsMuteDismissed(true);

  const showsMute = headerCollapsed && muted === true && !isMuteDismissed;
  const showsInvite =
    headerCollapsed &&
    !showsMute &&
    !isInviteDismissed &&
    !otherUsersInRoomOrInvited &&
    pressedTimes < PRESSES_TO_LEARN;
  const showsGames = headerCollapsed && !gameSelected;

  return useMemo((): { mute?: RoomHeaderTooltip; invite?: RoomHeaderTooltip; games?: RoomHeaderTooltip } => {
    const mute = {
      text: staticTr(t("Muted to prevent echo!")),
      dismissible: true,
      onDismiss: () => setIsMuteDismissed(true),
      leftEdgeAndWide: true,
    };
    const invite = {
      text: staticTr(t("Invite Friends")),
      dismissible: gameSelected,
      onDismiss: () => setIsInviteDismissed(true),
      highlight: true,
    };
    const games = { text: staticTr(t("Choose Game")), dismissible: false, highlight: true };
    return {
      mute: showsMute ? mute : undefined,
      invite: showsInvite ? invite : undefined,
      games: showsGames ? games : undefined,
    };
  }, [gameSelected, showsMute, showsInvite, showsGames]);
};
