import { cache, forgetOldResults } from "@/graphql/cache/cache";
import { addToMsgList, LOADED_MSGS } from "@/graphql/cache/msgLists";
import { GroupMsgFragmentDoc, type GroupMsgFragment } from "@/graphql/documents.generated";

/** The cache keeps the old copy of a list that a message was added to, until it is cleaned. */
const MSGS_BETWEEN_CLEANINGS = 100;
let msgCount = 0;

/** Adds a message to the loaded list of its conversation. If that was never opened, there is no list to change. */
export const updateGroupWithPaginatedMsgsQuery = (
  { groupId }: { groupId: number },
  { addMsg }: { addMsg: GroupMsgFragment },
) => {
  const write = () => {
    const { __typename, groupMsgOrder } = addMsg;
    const msg = cache.writeFragment({
      id: cache.identify({ __typename, groupId, groupMsgOrder }),
      fragment: GroupMsgFragmentDoc,
      fragmentName: "GroupMsg",
      data: addMsg,
    })!;
    // The cache never drops what was written as a fragment, unless it is released.
    cache.release(msg.__ref);
    return msg;
  };
  cache.modify({
    id: cache.identify({ __typename: "Group", id: groupId }),
    fields: { [LOADED_MSGS]: (list, { readField }) => addToMsgList(list, write(), readField) },
  });
  if (++msgCount % MSGS_BETWEEN_CLEANINGS === 0) forgetOldResults();
};
