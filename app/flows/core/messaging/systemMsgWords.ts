/*
 * Holds the words for system messages, both in the conversation and in the preview.
 * useSystemMsgFacts gathers the names and info from a message, and the entry for its type in
 * systemMsgWords turns them into text. The type comes from the server, so it has to pass
 * isKnownSystemMsg before it is used as a key.
 */
import type { ReactNode } from "react";
import type { GroupFragment, GroupMsgFragment } from "@/graphql/documents.generated";
import type { GroupMsgType } from "@/referenceData/enums.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import {
  getSystemAddedUserMsg,
  getSystemChangedEmojiMsg,
  getSystemChangedNameMsg,
  getSystemJoinedGroupMsg,
  getSystemLeftGroupMsg,
} from "./groupMsgTexts";
import { useProfileDisplayNames } from "./useProfilesQuery";
import { useProfileQuery } from "./useProfileQuery";
import {
  getSystemVoiceChatMissedRingMsg,
  getSystemVoiceChatMsg,
  getSystemVoiceChatReceiverNoMicPermissionMsg,
  type SystemInfo,
} from "./voiceChatMsgTexts";

type SystemMsg = Pick<GroupMsgFragment, "systemAboutUserIds" | "systemInfo" | "systemInitiatorUserId">;

/** What a system message says, and about whom. Names are missing until they are loaded. */
export const useSystemMsgFacts = (msg: SystemMsg | undefined) => {
  // The message may be undefined so that callers can run this hook unconditionally; the ids then
  // become null and the info an empty object.
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const initiatorId = msg?.systemInitiatorUserId ?? null;
  const { profile } = useProfileQuery({ id: initiatorId, fetchPolicy: "cache-first" });
  const aboutNames = useProfileDisplayNames(msg?.systemAboutUserIds ?? null);
  const initiatorName = profile?.displayName;
  // The null check matters while no user id is known: null would equal null, and a message without
  // an initiator would count as the user's own.
  const isInitiator = initiatorId !== null && initiatorId === appUserId;
  return {
    initiatorId,
    isInitiator,
    initiatorName,
    aboutNames,
    /** The people whom the user has called, or the one who has called the user. */
    otherName: isInitiator ? aboutNames : initiatorName,
    info: (msg?.systemInfo ?? {}) as SystemInfo,
  };
};

type Facts = ReturnType<typeof useSystemMsgFacts>;
/**
 * A preview also depends on the group, the user and the microphone status, which the caller has to
 * add to the facts.
 */
export type PreviewFacts = Facts & { group: GroupFragment; appUserId: number; micPermissionStatus: string };

type Words = {
  /** The text in the conversation; null if it shows a card instead, or nothing. */
  line: ((facts: Facts & { createdTime: string }) => ReactNode) | null;
  preview: (facts: PreviewFacts) => ReactNode;
};

/**
 * Derived from the generated enum, so a new SYSTEM_ type there makes the record below fail to
 * compile until it has words.
 */
export type SystemMsgType = Extract<GroupMsgType, `SYSTEM_${string}`>;

/**
 * For texts that do not mention the time; the same function serves both places.
 */
const inBoth = (say: (facts: Facts) => ReactNode): Words => ({ line: say, preview: say });
/**
 * The null line renders nothing in the conversation, and the preview is an empty string rather
 * than null.
 */
const silent: Words = { line: null, preview: () => "" };

export const systemMsgWords: Record<SystemMsgType, Words> = {
  SYSTEM_ADDED_USERS: inBoth(({ initiatorName, aboutNames }) =>
    getSystemAddedUserMsg(initiatorName, aboutNames),
  ),
  SYSTEM_JOINED_GROUP: inBoth(({ initiatorName }) => getSystemJoinedGroupMsg(initiatorName)),
  SYSTEM_CHANGED_EMOJI: inBoth(({ initiatorName, info }) =>
    getSystemChangedEmojiMsg(initiatorName, info.new),
  ),
  SYSTEM_CHANGED_NAME: inBoth(({ initiatorName, info }) => getSystemChangedNameMsg(initiatorName, info.new)),
  SYSTEM_LEFT_GROUP: inBoth(({ initiatorName, aboutNames }) =>
    getSystemLeftGroupMsg(initiatorName, aboutNames),
  ),
  SYSTEM_VOICE_CHAT_MISSED: {
    line: ({ isInitiator, otherName, createdTime }) =>
      getSystemVoiceChatMissedRingMsg(isInitiator, otherName, createdTime).msg,
    // The time is left empty because the preview is the part used here: "⚠️ Missed ring", against
    // "⚠️ Missed a ring at 9:41" in the conversation.
    preview: ({ isInitiator, otherName }) =>
      getSystemVoiceChatMissedRingMsg(isInitiator, otherName, "").preview,
  },
  SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION: {
    line: null,
    // The conversation shows a card for this type, so the text here is needed for the preview
    // alone.
    preview: ({ isInitiator, otherName, micPermissionStatus }) =>
      getSystemVoiceChatReceiverNoMicPermissionMsg(isInitiator, otherName, micPermissionStatus),
  },
  SYSTEM_VOICE_CHAT: {
    line: null,
    // This calls the same function as the room card does, so a change to its wording by state
    // reaches both the card and the preview.
    preview: ({ initiatorId, isInitiator, otherName, info, group, appUserId }) =>
      getSystemVoiceChatMsg({
        systemInitiatorUserId: initiatorId,
        isCurrentUserSystemMessageInitiator: isInitiator,
        friendDisplayName: otherName,
        roomUserDurations: info.room_user_duration,
        state: info.state,
        group,
        appUserId,
      }).preview,
  },
  SYSTEM_VOICE_CHAT_COMPLETED: silent,
  SYSTEM_VOICE_CHAT_REJECTED: silent,
  SYSTEM_GAME_CHALLENGE_LINK_TAP: silent,
  SYSTEM_GAME_SCORE_OVERTAKE: silent,
};

/** A newer server may send types that this version does not know. */
export const isKnownSystemMsg = (type: string): type is SystemMsgType => Object.hasOwn(systemMsgWords, type);
