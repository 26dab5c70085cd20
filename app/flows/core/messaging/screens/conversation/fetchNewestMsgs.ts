import { GroupWithPaginatedMsgsDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { addOlderPage } from "../../useGroupWithPaginatedMsgsQuery";

const MOST_PAGES = 5;

/** Fetches the newest messages, back to the first one that is known. Does not store them. */
export const fetchNewestMsgs = async (groupId: number, knownOrders: readonly number[] = []) => {
  const fetchPage = async (after?: string | null) => {
    const variables = { groupId, ...(after && { after }) };
    const query = GroupWithPaginatedMsgsDocument;
    const { data } = await getClient().query({ query, variables, fetchPolicy: "no-cache" });
    return data?.groupById ?? null;
  };
  let group = await fetchPage();
  for (let page = 1; page < MOST_PAGES && group?.groupMsgs.pageInfo.hasNextPage; page++) {
    const { nodes, pageInfo } = group.groupMsgs;
    if (knownOrders.includes(nodes.at(-1)!.groupMsgOrder)) break;
    group = addOlderPage(group, await fetchPage(pageInfo.endCursor), pageInfo.endCursor);
  }
  return group;
};
