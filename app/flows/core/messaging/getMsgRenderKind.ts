import type { GroupMsgFragment } from "@/graphql/documents.generated";
import type { GroupMsgType, MsgType } from "@/referenceData/enums.generated";
import type { State } from "@/store/initialState";

type WrittenType = "USER_CANNED" | "USER_FREE_FORM" | "USER_HELLO_MSG";

/** How a message is drawn. Servers are newer than phones, and send what these do not know yet. */
export type MsgRenderKind = MsgType | Exclude<GroupMsgType, WrittenType> | "FREE_FORM" | "UNKNOWN";

const kinds: Record<GroupMsgType, MsgRenderKind> = {
  USER_CANNED: "FREE_FORM",
  USER_FREE_FORM: "FREE_FORM",
  USER_HELLO_MSG: "FREE_FORM",
  USER_GROUP_INVITE: "USER_GROUP_INVITE",
  USER_GAME_CHALLENGE: "USER_GAME_CHALLENGE",
  SYSTEM_GAME_CHALLENGE_LINK_TAP: "SYSTEM_GAME_CHALLENGE_LINK_TAP",
  SYSTEM_GAME_SCORE_OVERTAKE: "SYSTEM_GAME_SCORE_OVERTAKE",
  SYSTEM_ADDED_USERS: "SYSTEM_ADDED_USERS",
  SYSTEM_JOINED_GROUP: "SYSTEM_JOINED_GROUP",
  SYSTEM_CHANGED_EMOJI: "SYSTEM_CHANGED_EMOJI",
  SYSTEM_CHANGED_NAME: "SYSTEM_CHANGED_NAME",
  SYSTEM_LEFT_GROUP: "SYSTEM_LEFT_GROUP",
  SYSTEM_VOICE_CHAT: "SYSTEM_VOICE_CHAT",
  SYSTEM_VOICE_CHAT_COMPLETED: "SYSTEM_VOICE_CHAT_COMPLETED",
  SYSTEM_VOICE_CHAT_MISSED: "SYSTEM_VOICE_CHAT_MISSED",
  SYSTEM_VOICE_CHAT_REJECTED: "SYSTEM_VOICE_CHAT_REJECTED",
  SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION: "SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION",
};

export const getMsgRenderKind = (
  { cannedMsgId, type }: Pick<GroupMsgFragment, "cannedMsgId" | "type">,
  cannedMsgs: State["entities"]["cannedMsgs"],
): MsgRenderKind => {
  if (cannedMsgId) return cannedMsgs.get(cannedMsgId)?.type ?? "TEXT";
  return Object.hasOwn(kinds, type) ? kinds[type] : "UNKNOWN";
};
