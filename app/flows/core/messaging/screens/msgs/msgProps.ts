import type { GroupMsgFragment } from "@/graphql/documents.generated";
import type { MsgRenderKind } from "../../getMsgRenderKind";

/** What each message knows of its place in the list. */
export type PlacedMsg = {
  /** Null when nobody has written or caused it. */
  senderId: number | null;
  isMsgByAppUser: boolean;
  isSameSenderAsPreviousMsg: boolean;
  createdAt: string;
  onPressAvatar: () => void;
};

export type PlioMsgProps = PlacedMsg &
  Pick<
    GroupMsgFragment,
    | "cannedMsgId"
    | "text"
    | "groupInvite"
    | "systemInitiatorUserId"
    | "systemAboutUserIds"
    | "systemInfo"
    | "roomId"
  > & { type: MsgRenderKind };
