/*
 * Picks the component that draws a message by looking up its render kind in a table, then passes
 * all props on to it. Kinds mapped to null stay invisible in the conversation.
 */
import { memo, type ComponentType } from "react";
import type { MsgRenderKind } from "../../getMsgRenderKind";
import { PlioDeprecatedVoiceChatCompletedMsg } from "../systemMsgs/PlioDeprecatedVoiceChatCompletedMsg";
import { PlioSystemGenericMsg } from "../systemMsgs/PlioSystemGenericMsg";
import { PlioSystemVoiceChatMsg } from "../systemMsgs/PlioSystemVoiceChatMsg";
import { PlioSystemVoiceChatReceiverNoMicPermissionMsg } from "../systemMsgs/PlioSystemVoiceChatReceiverNoMicPermissionMsg";
import type { PlioMsgProps } from "./msgProps";
import { PlioGroupInviteMsg } from "./PlioGroupInviteMsg";
import { PlioStickerMsg } from "./PlioStickerMsg";
import { PlioTextMsg } from "./PlioTextMsg";

/**
 * The Record type demands an entry for each kind, so a new one fails to compile until it is
 * decided here how, or whether, it is drawn. UNKNOWN falls back to plain text.
 */
const renderers: Record<MsgRenderKind, ComponentType<PlioMsgProps> | null> = {
  TEXT: PlioTextMsg,
  EMOJI: PlioTextMsg,
  FREE_FORM: PlioTextMsg,
  UNKNOWN: PlioTextMsg,
  STICKER: PlioStickerMsg,
  GIF: PlioStickerMsg,
  USER_GROUP_INVITE: PlioGroupInviteMsg,
  USER_GAME_CHALLENGE: null,
  SYSTEM_GAME_SCORE_OVERTAKE: null,
  SYSTEM_GAME_CHALLENGE_LINK_TAP: null,
  SYSTEM_VOICE_CHAT: PlioSystemVoiceChatMsg,
  SYSTEM_VOICE_CHAT_RECEIVER_NO_MIC_PERMISSION: PlioSystemVoiceChatReceiverNoMicPermissionMsg,
  SYSTEM_VOICE_CHAT_COMPLETED: PlioDeprecatedVoiceChatCompletedMsg,
  SYSTEM_VOICE_CHAT_REJECTED: null,
  SYSTEM_VOICE_CHAT_MISSED: PlioSystemGenericMsg,
  SYSTEM_ADDED_USERS: PlioSystemGenericMsg,
  SYSTEM_JOINED_GROUP: PlioSystemGenericMsg,
  SYSTEM_CHANGED_EMOJI: PlioSystemGenericMsg,
  SYSTEM_CHANGED_NAME: PlioSystemGenericMsg,
  SYSTEM_LEFT_GROUP: PlioSystemGenericMsg,
};

/**
 * Skips rendering while all props are shallowly equal, so a changed message must arrive as a new
 * object to be redrawn.
 */
export const PlioMsg = memo(function PlioMsg(props: PlioMsgProps) {
  const Renderer = renderers[props.kind];
  // For a kind without a renderer this returns null, which React draws as nothing.
  return Renderer && <Renderer {...props} />;
});
