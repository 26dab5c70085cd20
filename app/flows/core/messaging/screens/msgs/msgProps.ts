import type { GroupMsgFragment } from "@/graphql/documents.generated";
import type { MsgRenderKind } from "../../getMsgRenderKind";

/** A message, and what it knows of its place in the list. */
export type PlacedMsg = {
  msg: GroupMsgFragment;
  /** Null when nobody has written or caused it. */
  senderId: number | null;
  isMsgByAppUser: boolean;
  isSameSenderAsPreviousMsg: boolean;
  onPressAvatar: () => void;
};

export type PlioMsgProps = PlacedMsg & { kind: MsgRenderKind };
