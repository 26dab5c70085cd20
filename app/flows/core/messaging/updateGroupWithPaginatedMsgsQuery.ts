import { updateQuery } from "@/graphql/cacheEdits";
import { GroupWithPaginatedMsgsDocument, type GroupMsgFragment } from "@/graphql/documents.generated";

/**
 * Puts a message that came by itself in its place, the newest first. One that is older than all that were loaded
 * comes with its page; a conversation that nobody has opened keeps no list.
 */
export const updateGroupWithPaginatedMsgsQuery = (
  { groupId }: { groupId: number },
  { addMsg }: { addMsg: GroupMsgFragment },
) =>
  updateQuery({
    query: GroupWithPaginatedMsgsDocument,
    variables: { groupId },
    produceNewData: ({ groupById }) => {
      if (!groupById) return;
      const { nodes } = groupById.groupMsgs;
      const place = nodes.findIndex(({ groupMsgOrder }) => groupMsgOrder <= addMsg.groupMsgOrder);
      if (place < 0 && nodes.length > 0) return;
      const isKnown = nodes[place]?.groupMsgOrder === addMsg.groupMsgOrder;
      nodes.splice(Math.max(place, 0), isKnown ? 1 : 0, addMsg);
    },
  });
