/** For tests: a conversation with the friend Ben, who has sent a first message. */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { appStateAtom } from "@/atoms/appStateAtom";
import { store as atoms } from "@/atoms/atomStore";
import { client } from "@/graphql/client";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { openRoute, pass } from "@/navigation/testing/openRoute";
import { OrderedSet } from "@/utils/OrderedSet";
import { updateGroupWithPaginatedMsgsQuery } from "../../updateGroupWithPaginatedMsgsQuery";

export const ME = 1;
export const BEN = 2;
export const GROUP = 70;

/**
 * The order is also the last digit of the seconds, so it must stay between 1 and 9: 10 would give
 * the invalid time 10:00:010.
 */
export const makeMsg = (groupMsgOrder: number, userId: number, text: string) => ({
  groupId: GROUP,
  groupMsgOrder,
  userId,
  text,
  type: "USER_FREE_FORM",
  cannedMsgId: null,
  groupInvite: null,
  systemInitiatorUserId: null,
  createdAt: `2026-01-01T10:00:0${groupMsgOrder}Z`,
  updatedAt: `2026-01-01T10:00:0${groupMsgOrder}Z`,
});

/**
 * Pass GROUP for an existing conversation or null for a friend without one. The friend carries the
 * id as given, while the group itself has the id GROUP.
 */
export const startFakeServer = (groupId: number | null) => {
  // With a group the list keeps Ben's message; without one, slice(1) leaves it empty.
  const written = [makeMsg(1, BEN, "hello")].slice(groupId ? 0 : 1);
  const group = {
    id: GROUP,
    type: "FRIEND",
    unseenMsgsCount: 1,
    // Being a function, it reads the list when called, so messages sent later are included, newest
    // first.
    groupMsgs: () => ({ nodes: written.toReversed(), pageInfo: { hasNextPage: false } }),
  };
  const friend = {
    id: 9,
    aboutUserId: BEN,
    status: "FRIEND",
    isNewFriend: false,
    onlineStatus: "LOBBY",
    groupId,
    group: groupId ? group : null,
    joinableRoom: null,
    userProfileEditable: { userId: BEN, displayName: "Ben" },
  };
  const server = startTestServer({
    groupById: group,
    userUserFriends: { nodes: [friend] },
    currentUserFriends: { nodes: [friend] },
    currentUserGroups: { nodes: [] },
    currentUserGroupmatesByGroupId: { nodes: [{ groupId: GROUP, userId: BEN, status: "MEMBER" }] },
    currentUserRoomHistory: { nodes: [] },
    // The new message takes the next order: 2 after Ben's, or 1 in a new conversation. Changing
    // the friend in place matters, because the answers above hold the same object and so show the
    // new group from then on.
    currentUserSendFriendMsg: ({ input }: { input: { pFreeFormMsg: string } }) => {
      const groupMsg = makeMsg(written.length + 1, ME, input.pFreeFormMsg);
      written.push(groupMsg);
      Object.assign(friend, { groupId: GROUP, group });
      return { groupMsg, group: { ...group, userUserFriends: { nodes: [friend] } } };
    },
  });
  return Object.assign(server, {
    // Counts by the name of the operation, which differs from the field currentUserSendFriendMsg.
    sent: () => server.requests.filter(({ operationName }) => operationName === "SendFriendMsg").length,
    calls: (name: string) => server.requests.filter(({ operationName }) => operationName === name).length,
  });
};

export const signedIn = { appUser: { id: ME }, persistedAcrossUpdates: { userToken: "token" } };

/**
 * Null opens a conversation that has no group yet, with Ben as the friend to write to.
 */
export const open = (groupId: number | null) =>
  openRoute("MSG", {
    state: {
      ...signedIn,
      msgs: { selectedGroupId: groupId, _newGroupFriendIds: OrderedSet(groupId ? [] : [BEN]) },
    },
  });

export const getDraftField = () => screen.getByPlaceholderText("Aa");
export const write = (text: string) => act(async () => fireEvent.changeText(getDraftField(), text));

/** Adds a message in the same way as a push does. */
export const receive = async (news: object) => {
  // These defaults come before the news, so a test can override them. The cast hides gaps, so
  // other fields must come from the news, for instance through makeMsg.
  const nothing = { systemAboutUserIds: null, systemInfo: null, roomId: null };
  const addMsg = { __typename: "GroupMsg", ...nothing, ...news } as GroupMsgFragment;
  await act(async () => updateGroupWithPaginatedMsgsQuery({ groupId: GROUP }, { addMsg }));
  await pass();
};

/** Lays the list out so that all messages fit the screen. */
export const layOut = async () => {
  // Tests have no real layout, so the sizes are reported by hand: content of 200 in a list of 600.
  const list = screen.UNSAFE_getByProps({ id: "msgs" });
  await act(async () => {
    list.props.onLayout({ nativeEvent: { layout: { height: 600 } } });
    list.props.onContentSizeChange(375, 200);
  });
  await pass();
};

// These hooks run for any test file that imports this module. Clearing the store keeps one test's
// cached messages out of the next.
beforeEach(async () => {
  jest.useFakeTimers();
  atoms.set(appStateAtom, "active");
  await client.clearStore();
});
afterEach(() => {
  jest.restoreAllMocks();
});
