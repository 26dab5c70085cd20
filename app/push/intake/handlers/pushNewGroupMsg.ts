import { put, select } from "redux-saga/effects";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { updateGroupWithPaginatedMsgsQuery } from "@/flows/core/messaging/updateGroupWithPaginatedMsgsQuery";
import { useGroupWithPaginatedMsgsQuery } from "@/flows/core/messaging/useGroupWithPaginatedMsgsQuery";
import { updateFragment, updateQuery } from "@/graphql/cacheEdits";
import {
  FriendGroupLinkFragmentDoc,
  GroupDocument,
  ProfileDocument,
  type GroupInfoFragment,
  type GroupMsgFragment,
} from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { change } from "@/requests/request";
import { isScreenOpen } from "@/routes/routeSelectors";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PushPayloads } from "../pushPayloads";

type NewMsg = PushPayloads["PUSH_NEW_GROUP_MSG"];

/** Sets fields that the push leaves out to null, because the cache returns only complete records. */
const toGroup = ({ group }: NewMsg): GroupInfoFragment => ({
  __typename: "Group",
  id: group.id,
  type: group.type,
  createdAt: group.createdAt,
  freeFormRestriction: group.freeFormRestriction ?? null,
  unseenMsgsCount: group.unseenMsgsCount ?? null,
  appId: group.appId ?? null,
  name: group.name ?? null,
  emoji: group.emoji ?? null,
  tag: group.tag ?? null,
  externalGroupCode: group.externalGroupCode ?? null,
  shareLink: group.shareLink ?? null,
});

const toInvite = ({ groupInvite: group }: NewMsg): GroupMsgFragment["groupInvite"] =>
  group
    ? {
        __typename: "Group",
        id: group.id,
        emoji: group.emoji ?? null,
        name: group.name ?? null,
        tag: group.tag ?? null,
        groupUsers: { __typename: "GroupUsersConnection", nodes: [] },
      }
    : null;

const emptyMsg = {
  __typename: "GroupMsg" as const,
  cannedMsgId: null,
  text: null,
  updatedAt: null,
  systemInitiatorUserId: null,
  systemAboutUserIds: null,
  systemInfo: null,
  roomId: null,
};

const toMsg = (payload: NewMsg): GroupMsgFragment => {
  const { group, sender, groupInvite: _, ...content } = payload;
  return {
    ...emptyMsg,
    ...content,
    groupId: group.id,
    userId: sender?.userId ?? null,
    groupInvite: toInvite(payload),
  };
};

const noMsgs = {
  __typename: "GroupMsgsConnection" as const,
  nodes: [],
  pageInfo: { __typename: "PageInfo" as const, hasNextPage: false, endCursor: null },
};

/** Updates the preview of the conversation, unless a push with a newer message has arrived before this one. */
const updateGroupQuery = (group: GroupInfoFragment, msg: GroupMsgFragment) =>
  updateQuery({
    query: GroupDocument,
    variables: { id: group.id },
    produceNewData: ({ groupById }) => {
      if (!groupById) return;
      const [latest] = groupById.groupMsgs.nodes;
      if (latest && latest.groupMsgOrder > msg.groupMsgOrder) return;
      Object.assign(groupById, group);
      groupById.groupMsgs.nodes = [msg];
    },
  });

const updateFriendLinkWithGroup = (aboutUserId: number, groupId: number) =>
  updateFragment({
    id: getClient().cache.identify({ __typename: "UserUserFriend", aboutUserId }),
    fragment: FriendGroupLinkFragmentDoc,
    produceNewData: (friend) => {
      friend.groupId = groupId;
      friend.group = { __typename: "Group", id: groupId };
    },
  });

const updateProfileQuery = ({ userId, displayName = null, avatar = null }: NonNullable<NewMsg["sender"]>) =>
  updateQuery({
    query: ProfileDocument,
    variables: { id: userId },
    produceNewData: ({ userProfileEditableByUserId: profile }) => {
      if (profile) Object.assign(profile, { displayName, avatar });
    },
  });

/** While a conversation opens, the answer under way may lack the new message, so the server is asked once more. */
const fetchIfOpening = (groupId: number) => {
  if (!useGroupWithPaginatedMsgsQuery.read({ groupId }).pageInfo)
    useGroupWithPaginatedMsgsQuery.refetch({ groupId });
};

/** Adds a new message to its conversation and to the lists that show it. */
export function* pushNewGroupMsg(payload: NewMsg): Saga {
  const [group, msg] = [toGroup(payload), toMsg(payload)];
  const state: State = yield select();
  const { appUser, msgs } = state;
  const isRemoved = msg.type === "SYSTEM_LEFT_GROUP" && msg.systemAboutUserIds?.includes(appUser.id);
  updateFriendsAndGroupsQuery(
    isRemoved ? { removeGroup: group } : { addGroup: { ...group, groupMsgs: noMsgs } },
  );
  updateGroupQuery(group, msg);
  useFriendsAndGroupsQuery.refetchIfAsked({});
  // The conversation stays selected after the user has left its screen.
  if (msgs.selectedGroupId === group.id && isScreenOpen(state, "MSG")) fetchIfOpening(group.id);
  updateGroupWithPaginatedMsgsQuery({ groupId: group.id }, { addMsg: msg });

  const { sender } = payload;
  if (sender) updateProfileQuery(sender);
  // The rest links a friend to the conversation between the two, which a group is not.
  if (group.type !== "FRIEND") return;
  // A message about a room of the two has no sender.
  const people = sender ? [sender.userId] : [msg.systemInitiatorUserId, ...(msg.systemAboutUserIds ?? [])];
  const friendId = people.find((id) => id && id !== appUser.id);
  if (!friendId) return;
  updateFriendLinkWithGroup(friendId, group.id);
  yield put(change("friends/selectMsgsGroup", { friendId, groupId: group.id }));
}
