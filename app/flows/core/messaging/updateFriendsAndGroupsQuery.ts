import { updateQuery } from "@/graphql/cacheEdits";
import { FriendsAndGroupsDocument } from "@/graphql/documents.generated";

type Change = {
  /** By their own id. */
  removeFriend: { id: number };
};

/** Changes the friends and groups that the cache holds, for every screen that lists them. */
export const updateFriendsAndGroupsQuery = ({ removeFriend }: Change) =>
  updateQuery({
    query: FriendsAndGroupsDocument,
    produceNewData: ({ currentUserFriends, currentUserGroups }) => {
      if (!currentUserFriends || !currentUserGroups) return;
      currentUserFriends.nodes = currentUserFriends.nodes.filter(
        ({ aboutUserId }) => aboutUserId !== removeFriend.id,
      );
    },
  });
