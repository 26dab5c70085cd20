/*
 * Turns the newest message of a group into one line. useMsgPreview gathers the group, the sender's
 * profile and store data into grounds, and describe picks the words by message type: known system
 * messages have their own table, written ones go through describeWritten. An effect logs faulty
 * messages on the side, without changing what is shown.
 */
import { useEffect, type ReactNode } from "react";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { logAnything } from "@/logging/logAnything";
import type { State } from "@/store/initialState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, noTr, skipTr, staticTr, t } from "@/translation/tr";
import { getMsgRenderKind } from "./getMsgRenderKind";
import { isKnownSystemMsg, systemMsgWords, useSystemMsgFacts, type PreviewFacts } from "./systemMsgWords";
import { useGroupQuery } from "./useGroupQuery";
import { useProfileQuery } from "./useProfileQuery";

type Grounds = PreviewFacts & {
  cannedMsgs: State["entities"]["cannedMsgs"];
  senderName: string | null | undefined;
};

/**
 * Undefined if the id is not among the stored canned messages, or if the entry is no sticker or
 * GIF and has no text.
 */
const describeCanned = (msg: GroupMsgFragment, cannedMsgs: Grounds["cannedMsgs"]): string | undefined => {
  const canned = cannedMsgs.get(msg.cannedMsgId);
  if (canned?.type === "STICKER" || canned?.type === "GIF") return staticTr(t("Sent a sticker"));
  return canned?.text ? dynamicTr(canned.text) : undefined;
};

/** The preview of a written message; undefined if there is no text to show. */
const describeWritten = (msg: GroupMsgFragment, { group, appUserId, cannedMsgs, senderName }: Grounds) => {
  const text = msg.type === "USER_CANNED" ? describeCanned(msg, cannedMsgs) : msg.text && skipTr(msg.text);
  if (!text) return undefined;
  const prefix = msg.userId === appUserId ? staticTr(t("You")) : senderName;
  // In a group, "hello" from Ann becomes "Ann: hello". Between friends, or while the name is not
  // loaded, it stays "hello".
  return group.type === "FRIEND" || !prefix ? text : `${prefix}: ${text}`;
};

const describeNewer = () => staticTr(t("Update {0} to see this message.", { 0: noTr.ZINT }));

const describe = (msg: GroupMsgFragment, grounds: Grounds): ReactNode => {
  if (isKnownSystemMsg(msg.type)) return systemMsgWords[msg.type].preview(grounds);
  switch (msg.type) {
    case "USER_CANNED": {
      // The hint to update only steps in when describeWritten found no text and the message is of
      // a kind that this app cannot render.
      const isNewer = getMsgRenderKind(msg, grounds.cannedMsgs) === "UNKNOWN";
      return describeWritten(msg, grounds) ?? (isNewer ? describeNewer() : undefined);
    }
    case "USER_GROUP_INVITE":
    case "USER_FREE_FORM":
    case "USER_HELLO_MSG":
      return describeWritten(msg, grounds);
    case "USER_GAME_CHALLENGE":
      // Unlike undefined, an empty string passes the ?? in useMsgPreview, so "Say hi" does not
      // appear under a challenge.
      return "";
    default:
      // Fails to compile if a message type has no case above. At run time, a type that the app
      // does not know yet still gets the hint below.
      msg.type satisfies never;
      return describeNewer();
  }
};

/** Finds messages that the server should not have sent, to log them. */
const findFault = (msg: GroupMsgFragment | undefined, cannedMsgs: Grounds["cannedMsgs"]): string | null => {
  if (msg?.type !== "USER_CANNED") return null;
  if (!msg.cannedMsgId) return "ERR_USER_CANNED_GROUP_MSG_WITHOUT_CANNED_MSG_ID";
  const canned = cannedMsgs.get(msg.cannedMsgId);
  const isText = canned?.type === "TEXT" || canned?.type === "EMOJI";
  // An id that is not in the store is no fault here: canned is undefined then, so isText is false.
  return isText && !canned.text ? "ERR_USER_CANNED_GROUP_MSG_WITHOUT_TEXT" : null;
};

/** The latest message of a conversation in one line. */
export const useMsgPreview = ({ groupId }: { groupId: number | null }): ReactNode => {
  const { group } = useGroupQuery({ id: groupId, fetchPolicy: "cache-first" });
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const micPermissionStatus = useTypedSelector(({ appUser }) => appUser.micPermissionStatus);
  const cannedMsgs = useTypedSelector(({ entities }) => entities.cannedMsgs);

  const msg = group?.groupMsgs.nodes[0];
  // In a conversation of two, the preview needs no name.
  const senderId = group?.type === "FRIEND" ? null : msg?.userId;
  const { profile: sender } = useProfileQuery({ id: senderId, fetchPolicy: "cache-first" });
  const facts = useSystemMsgFacts(msg);

  const fault = findFault(msg, cannedMsgs);
  // Depends on the fault's text, so further renders with the same fault do not log it again.
  useEffect(() => {
    if (fault) logAnything("UNEXPECTED_EVENT", { action: "MSG_PREVIEW", msg: fault });
  }, [fault]);

  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (!group || appUserId === null) return null;
  const grounds = {
    ...facts,
    group,
    appUserId,
    cannedMsgs,
    micPermissionStatus,
    senderName: sender?.displayName,
  };
  // Covers both a group without messages and a message that describe has no words for.
  return (msg && describe(msg, grounds)) ?? `${staticTr(t("Say hi"))} 👋`;
};
