/** The texts about a room that a conversation was invited to: for its card, and for the preview in one line. */
import type { GroupFragment } from "@/graphql/documents.generated";
import { humanizedDurationShort } from "@/translation/humanizedDurationShort";
import { staticTr, t } from "@/translation/tr";
import { nameGroup } from "./nameGroup";

type Name = string | null | undefined;
type VoiceChatTexts = { title: string; msg: string; preview: string };

/** How long each user was in the room: seconds by user id. */
export type RoomUserDurations = Record<string, number>;

/** Further data of a system message. */
export type SystemInfo = { state?: string; room_user_duration?: RoomUserDurations | null; new?: string };

type VoiceChat = {
  systemInitiatorUserId: number | null;
  isCurrentUserSystemMessageInitiator: boolean;
  friendDisplayName: Name;
  /**
   * Null or undefined is treated as an empty record: nobody has joined.
   */
  roomUserDurations: RoomUserDurations | null | undefined;
  /**
   * "JOINED", "COMPLETED" and "MISSED" have their own texts. Any other value, also undefined,
   * reads as an open invitation.
   */
  state: string | undefined;
  group: Pick<GroupFragment, "type" | "name">;
  appUserId: number;
};

const getSystemVoiceChatJoinedMsg = (): VoiceChatTexts => ({
  title: staticTr(t("Ongoing Room 🎮")),
  msg: staticTr(t("Tap to join")),
  preview: staticTr(t("🎮 Ongoing Room")),
});

/**
 * Title and preview are the same for both sides; only msg tells the sender that the invite went
 * out, and the others to tap.
 */
const getSystemVoiceChatInvitedMsg = (isInitiator: boolean): VoiceChatTexts => ({
  title: staticTr(t("Join my Room 🥳")),
  msg: isInitiator ? staticTr(t("You sent an invite")) : staticTr(t("Tap to join")),
  preview: staticTr(t("👋 Join my Room")),
});

/**
 * Takes the duration as finished text, so the caller has to format the seconds first.
 */
const getSystemVoiceChatCompletedMsg = (roomUserDurationFormatted: string): VoiceChatTexts => ({
  title: staticTr(t("Room Session 🥳")),
  msg: staticTr(t("You joined for {roomUserDurationFormatted}", { roomUserDurationFormatted })),
  preview: staticTr(t("Room Session - {roomUserDurationFormatted} 🎮", { roomUserDurationFormatted })),
});

type Participation = { groupName: string; numOthersJoined: number; youJoined: boolean };

/**
 * With two others this gives "You & 2 others joined", or "2 members joined" if the user was not
 * there. With no others it is "You joined", or that the group was invited.
 */
const describeParticipation = ({ groupName, numOthersJoined, youJoined }: Participation): string => {
  if (numOthersJoined === 0)
    return youJoined ? staticTr(t("You joined")) : staticTr(t("{groupName} was invited", { groupName }));
  // English uses only the "one" and "other" forms; the rest are for languages with more plural
  // forms. The user is named apart and must not be part of numOthersJoined.
  return youJoined
    ? staticTr(
        t(
          "{numOthersJoined, plural, one {You & # other joined} two {You & # others joined} few {You & # others joined} many {You & # others joined} other {You & # others joined}}",
          { numOthersJoined },
        ),
      )
    : staticTr(
        t(
          "{numOthersJoined, plural, one {# member joined} two {# members joined} few {# members joined} many {# members joined} other {# members joined}}",
          { numOthersJoined },
        ),
      );
};

const getSystemVoiceChatGroupCompletedMsg = (room: Participation): VoiceChatTexts => {
  const participation = describeParticipation(room);
  return {
    title: staticTr(t("Room Session 🥳")),
    msg: participation,
    preview: staticTr(t("Room Session - {participation} 🎮", { participation })),
  };
};

/**
 * The initiator reads that the other side missed the invite, everyone else that they missed it
 * themselves. Without a friend's name, the initiator gets a sentence that needs none.
 */
const getSystemVoiceChatMissedMsg = (isInitiator: boolean, friendDisplayName: Name): VoiceChatTexts => {
  if (!isInitiator)
    return {
      title: staticTr(t("Room Session ⚠️")),
      msg: staticTr(t("You missed an invite")),
      preview: staticTr(t("⚠️ You missed a room invite")),
    };
  return {
    title: staticTr(t("Room Session")),
    msg: friendDisplayName
      ? staticTr(t("{friendDisplayName} missed your invite", { friendDisplayName }))
      : staticTr(t("Your invite was missed")),
    preview: staticTr(t("You sent a room invite")),
  };
};

/**
 * Chooses the texts by the state of the room. Only "COMPLETED" looks at the durations and the
 * group; the invitation and the missed invite depend on who started it.
 */
export const getSystemVoiceChatMsg = ({
  systemInitiatorUserId,
  isCurrentUserSystemMessageInitiator: isInitiator,
  friendDisplayName,
  roomUserDurations,
  state,
  group,
  appUserId,
}: VoiceChat): VoiceChatTexts => {
  switch (state) {
    case "JOINED":
      return getSystemVoiceChatJoinedMsg();
    case "COMPLETED": {
      const durations = roomUserDurations ?? {};
      // A user without an entry gets 0 seconds, which also stands for not having joined: youJoined
      // below is false then.
      const ownDuration = durations[appUserId] ?? 0;
      if (group.type === "FRIEND") return getSystemVoiceChatCompletedMsg(humanizedDurationShort(ownDuration));
      // Object keys are strings, so they become numbers before they are compared; "1" !== 1 would
      // count the user among the others. With durations { 1: 60, 2: 30, 3: 90 }, app user 1 and
      // initiator 2, only 3 is left, and the text is "You & 1 other joined".
      const others = Object.keys(durations)
        .map(Number)
        .filter((userId) => userId !== appUserId && userId !== systemInitiatorUserId);
      return getSystemVoiceChatGroupCompletedMsg({
        groupName: nameGroup(group),
        numOthersJoined: others.length,
        youJoined: ownDuration !== 0,
      });
    }
    case "MISSED":
      return getSystemVoiceChatMissedMsg(isInitiator, friendDisplayName);
    default:
      return getSystemVoiceChatInvitedMsg(isInitiator);
  }
};

/**
 * Both sides share the preview and differ only in msg. The time is put into the sentence as it is
 * given, so it has to be formatted for the user's language before.
 */
export const getSystemVoiceChatMissedRingMsg = (
  isInitiator: boolean,
  friendDisplayName: Name,
  formattedTime: string,
): Omit<VoiceChatTexts, "title"> => {
  const preview = staticTr(t("⚠️ Missed ring"));
  if (!isInitiator)
    return { msg: staticTr(t("⚠️ Missed a ring at {formattedTime}", { formattedTime })), preview };
  return {
    msg: friendDisplayName
      ? staticTr(
          t("{friendDisplayName} missed your ring at {formattedTime}", { friendDisplayName, formattedTime }),
        )
      : staticTr(t("Your ring was missed at {formattedTime}", { formattedTime })),
    preview,
  };
};

/**
 * The mic status is the app user's own, so it only matters on the receiving side; the initiator
 * reads about the friend's mic instead.
 */
export const getSystemVoiceChatReceiverNoMicPermissionMsg = (
  isInitiator: boolean,
  friendDisplayName: Name,
  micPermissionStatus: string,
): string => {
  if (isInitiator)
    return friendDisplayName
      ? staticTr(
          t("{friendDisplayName}’s mic is disabled. We’ve asked them to fix it.", { friendDisplayName }),
        )
      : staticTr(t("Their mic is disabled. We’ve asked them to fix it."));
  // "AUTHORIZED" here means that the mic has been allowed by now, so the text only looks back.
  // With any other status it asks for a tap to enable the mic.
  return micPermissionStatus === "AUTHORIZED"
    ? staticTr(t("You missed an invite as your mic was disabled."))
    : staticTr(t("Room invite failed as your mic is disabled. Tap to enable mic."));
};
