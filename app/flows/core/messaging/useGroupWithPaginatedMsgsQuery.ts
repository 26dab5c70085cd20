import { createQueryHook } from "@/graphql/createQueryHook";
import {
  GroupWithPaginatedMsgsDocument,
  type GroupWithPaginatedMsgsQuery,
} from "@/graphql/documents.generated";

type Group = GroupWithPaginatedMsgsQuery["groupById"];

/**
 * Adds a page of older messages. If the list was fetched again since the page was requested, the page is left out:
 * the messages between the two would be missing for good. It is then requested again.
 */
export const addOlderPage = (loaded: Group, page: Group, after: string | null | undefined): Group => {
  if (!loaded || !page || loaded.groupMsgs.pageInfo.endCursor !== after) return loaded;
  const known = new Set(loaded.groupMsgs.nodes.map(({ groupMsgOrder }) => groupMsgOrder));
  const nodes = [
    ...loaded.groupMsgs.nodes,
    ...page.groupMsgs.nodes.filter(({ groupMsgOrder }) => !known.has(groupMsgOrder)),
  ].toSorted((a, b) => b.groupMsgOrder - a.groupMsgOrder);
  return { ...loaded, groupMsgs: { ...page.groupMsgs, nodes } };
};

/** The messages of a conversation, the newest first, ten at a time. */
export const useGroupWithPaginatedMsgsQuery = createQueryHook(GroupWithPaginatedMsgsDocument, {
  variables: ({ groupId, after }: { groupId?: number | null; after?: string }) =>
    groupId ? { groupId, ...(after && { after }) } : "SKIP",
  data: (answer) => ({
    msgs: answer?.groupById?.groupMsgs.nodes ?? [],
    pageInfo: answer?.groupById?.groupMsgs.pageInfo,
    /** The server shows a conversation to its members only. */
    isClosedToUser: answer?.groupById === null,
  }),
  fetchMoreUpdateQuery: (loaded, { fetchMoreResult: page, variables: { after } }) => ({
    ...loaded,
    groupById: addOlderPage(loaded.groupById, page.groupById, after),
  }),
});
