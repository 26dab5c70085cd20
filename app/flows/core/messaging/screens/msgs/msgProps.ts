import type { GroupMsgFragment } from "@/graphql/documents.generated";
import type { MsgRenderKind } from "../../getMsgRenderKind";

export type PlacedMsg = {
  msg: GroupMsgFragment;
  /** Who wrote or caused the message; null if nobody did. */
  senderId: number | null;
  isMsgByAppUser: boolean;
  isSameSenderAsPreviousMsg: boolean;
  onPressAvatar: () => void;
};

export type PlioMsgProps = PlacedMsg & { kind: MsgRenderKind };
