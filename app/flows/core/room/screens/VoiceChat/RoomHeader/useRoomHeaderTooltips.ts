import { useAtomValue } from "jotai";
import { useMemo, useState } from "react";
import { staticTr, t } from "@/translation/tr";
import { inviteButtonPressedTimesAtom } from "../../../inviteButtonPressedTimesAtom";

export type RoomHeaderTooltip = {
  text: string;
  /** Whether it has a cross, which calls `onDismiss`. */
  dismissible: boolean;
  onDismiss?: () => void;
  /** Whether the button sparkles while the hint is shown. */
  highlight?: boolean;
  /** For a button at the left edge of the screen, where half of the hint would not fit. */
  leftEdgeAndWide?: boolean;
};

/** After this many presses, the user knows the invite button. */
const PRESSES_TO_LEARN = 3;

type HeaderFacts = {
  /** Null until the room is open, because only then it is known whether the user enters muted. */
  muted: boolean | null;
  otherUsersInRoomOrInvited: boolean;
  gameSelected: boolean;
  headerCollapsed: boolean;
};

/** The hints for the header's buttons. A hint that was dismissed does not come back while the room is shown. */
export const useRoomHeaderTooltips = (facts: HeaderFacts) => {
  const { muted, otherUsersInRoomOrInvited, gameSelected, headerCollapsed } = facts;
  // Until the stored count has been read, the user counts as experienced, so that no hint appears only to disappear.
  const pressedTimes = useAtomValue(inviteButtonPressedTimesAtom) ?? PRESSES_TO_LEARN;
  const [isMuteDismissed, setIsMuteDismissed] = useState(false);
  const [isInviteDismissed, setIsInviteDismissed] = useState(false);
  // A user who was unmuted before knows the button, and needs no hint when they mute themselves.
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
