/*
 * Decides how a message is drawn. A canned message id wins over the message type; without one,
 * known system types pass through unchanged and the rest are looked up in a table.
 */
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { MsgType, type GroupMsgType } from "@/referenceData/enums.generated";
import type { State } from "@/store/initialState";
import { isKnownSystemMsg, type SystemMsgType } from "./systemMsgWords";

type WrittenType = "USER_CANNED" | "USER_FREE_FORM" | "USER_HELLO_MSG";

/** How a message is drawn. A newer server may send types that this version does not know. */
export type MsgRenderKind = MsgType | Exclude<GroupMsgType, WrittenType> | "FREE_FORM" | "UNKNOWN";

/**
 * The Record type makes the compiler ask for an entry whenever a type that is not a system type is
 * added.
 */
const kinds: Record<Exclude<GroupMsgType, SystemMsgType>, MsgRenderKind> = {
  USER_CANNED: "FREE_FORM",
  USER_FREE_FORM: "FREE_FORM",
  USER_HELLO_MSG: "FREE_FORM",
  USER_GROUP_INVITE: "USER_GROUP_INVITE",
  USER_GAME_CHALLENGE: "USER_GAME_CHALLENGE",
};

export const getMsgRenderKind = (
  { cannedMsgId, type }: Pick<GroupMsgFragment, "cannedMsgId" | "type">,
  cannedMsgs: State["entities"]["cannedMsgs"],
): MsgRenderKind => {
  if (cannedMsgId) {
    // A canned message that is not in the store is treated as "TEXT".
    const cannedType = cannedMsgs.get(cannedMsgId)?.type ?? "TEXT";
    return Object.hasOwn(MsgType, cannedType) ? cannedType : "UNKNOWN";
  }
  if (isKnownSystemMsg(type)) return type;
  // hasOwn ignores inherited keys such as "toString".
  return Object.hasOwn(kinds, type) ? kinds[type] : "UNKNOWN";
};
