import { updateQuery } from "@/graphql/cacheEdits";
import { FriendsAndGroupsDocument, type GroupFragment } from "@/graphql/documents.generated";

type Change = {
  /** By the friend's user id. */
  removeFriend?: { id: number };
  removeGroup?: { id: number };
  addGroup?: GroupFragment;
};

/** Changes the cached list of friends and groups, and with it every screen that shows it. */
export const updateFriendsAndGroupsQuery = ({ removeFriend, removeGroup, addGroup }: Change) =>
  updateQuery({
    query: FriendsAndGroupsDocument,
    produceNewData: ({ currentUserFriends: friends, currentUserGroups: groups }) => {
      if (!friends || !groups) return;
      if (removeFriend)
        friends.nodes = friends.nodes.filter(({ aboutUserId }) => aboutUserId !== removeFriend.id);
      if (removeGroup) groups.nodes = groups.nodes.filter(({ id }) => id !== removeGroup.id);
      if (addGroup && !groups.nodes.some(({ id }) => id === addGroup.id)) groups.nodes.push(addGroup);
    },
  });
