/** Pushes change the GraphQL cache. These tests read it as the app's lists do. */
import { runDucks } from "@/ducks/testing/runDucks";
import { cache } from "@/graphql/cache/cache";
import { client } from "@/graphql/client";
import {
  FriendsAndGroupsDocument,
  FriendStatusFragmentDoc,
  GroupWithPaginatedMsgsDocument,
  JoinableRoomsDocument,
  ProfileDocument,
  RoomHistoryListDocument,
} from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { holdNextAnswer, startTestServer } from "@/graphql/testing/testServer";
import { handlePushNotification, saveProcessedNotificationIds } from "../handlePushNotification";

jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: {} }));

/**
 * Takes a single digit, 0 to 9, since the leading zero is fixed. A larger second means a later
 * event.
 */
const at = (second: number) => `2030-01-01T00:00:0${second}.000Z`;
/**
 * Waits 20 milliseconds instead of one tick, to leave time for requests to the test server that a
 * push sets off.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

const msg = (groupMsgOrder: number, text = `message ${groupMsgOrder}`) => ({
  groupId: 70,
  groupMsgOrder,
  text,
  groupInvite: null,
});
const page = (orders: number[]) => ({ nodes: orders.map((order) => msg(order)) });
/**
 * The friendship has its own id, ten times the user's: friend 5 has the id 50. Code that mixes up
 * the two ids would find nothing.
 */
const friend = (aboutUserId: number, groupId: number | null = null) => ({
  id: aboutUserId * 10,
  aboutUserId,
  groupId,
  group: null,
  status: "FRIEND",
  onlineStatus: "OFFLINE",
  joinableRoom: null,
  userProfileEditable: { userId: aboutUserId, displayName: `Friend ${aboutUserId}` },
});

let server: ReturnType<typeof startTestServer>;
let send: (pushActionName: string, payload: object) => Promise<void>;
let app: ReturnType<typeof runDucks>;

// Each test gets a new store, but the GraphQL client is shared, so its cache is cleared and then
// filled with the lists of friends and groups that pushes are to change.
beforeEach(async () => {
  app = runDucks([handlePushNotification, saveProcessedNotificationIds], (state) => {
    state.isStateRehydrated = true;
    state.device.isUIRendered = true;
    state.appUser.loginStatus = "LOGGED_IN";
    state.appUser.id = 1;
    state.persistedAcrossUpdates.userToken = "token";
  });
  // User 9 is absent from the friends and is known to the server by profile alone, which makes
  // them the stranger of the room tests.
  server = startTestServer({
    currentUserFriends: { nodes: [friend(5), friend(6)] },
    currentUserGroups: { nodes: [{ id: 70, groupMsgs: page([4]) }] },
    groupById: { id: 70, groupMsgs: page([4, 3, 2]) },
    currentUserRoomHistory: { nodes: [] },
    currentUserRecentlyActiveUserFriends: { nodes: [friend(5), friend(6)] },
    userProfileEditables: { nodes: [{ userId: 9, displayName: "Stranger" }] },
  });
  await client.clearStore();
  await client.query({ query: FriendsAndGroupsDocument });
  // Starts again with each test, which is fine because the store with the handled ids is new as
  // well.
  let pushId = 0;
  send = async (pushActionName, payload) => {
    app.store.dispatch({
      type: "HANDLE_PUSH_NOTIFICATION",
      status: "RUN",
      notification: { pushId: String(++pushId), plio: JSON.stringify([{ pushActionName, payload }]) },
    });
    await settle();
    // The push handler catches the error of a failing action and logs it, so without this check a
    // broken handler would pass unnoticed.
    expect(app.logs()).toEqual([]);
  };
});

describe("a friend's status", () => {
  const update = (second: number, userStatus: string, more: object = {}) => ({
    userId: 5,
    userStatus,
    friendshipStatus: "FRIEND",
    statusAt: at(second),
    ...more,
  });
  // In the list that the app reads, id is the user's id, 5, and not the friendship's, 50.
  const read = () => useFriendsAndGroupsQuery.read({}).friends.find(({ id }) => id === 5);

  test("is the latest one, and a friend in a room that was never fetched is still listed", async () => {
    const known = { __typename: "UserUserFriend" as const, aboutUserId: 5 };
    // Gives the stored status a time, second 2, against which the pushes below are compared.
    cache.writeFragment({
      id: cache.identify(known),
      fragment: FriendStatusFragmentDoc,
      data: {
        ...known,
        id: 50,
        systemTime: at(2),
        onlineStatus: "OFFLINE",
        status: "FRIEND",
        joinableRoom: null,
      },
    });
    // Has the same time as the stored status, so it changes nothing: an update must be newer to
    // win.
    await send("PUSH_FRIEND_UPDATED", update(2, "AWAY"));
    expect(read()).toMatchObject({ status: "OFFLINE", joinableRoom: null });
    // Second 3 beats second 2. Room 77 is known from this push alone, so the fields it lacks, such
    // as endedAt, need values, or the friend could not be read from the cache.
    await send("PUSH_FRIEND_UPDATED", update(3, "ROOM", { joinableRoom: { id: 77 } }));
    expect(read()).toMatchObject({ status: "ROOM", joinableRoom: { id: 77, endedAt: null } });
    await send("PUSH_FRIEND_UPDATED", update(1, "LOBBY"));
    // A removal follows the same rule: at second 2 it is older than the stored second 3 and is
    // ignored, while the one at second 4 takes the friend out.
    await send("PUSH_FRIEND_UPDATED", update(2, "LOBBY", { friendshipStatus: "REMOVED" }));
    expect(read()).toMatchObject({ status: "ROOM" });
    await send("PUSH_FRIEND_UPDATED", update(4, "LOBBY", { friendshipStatus: "REMOVED" }));
    expect(read()).toBeUndefined();
  });

  test("of a new friend makes the app fetch the list of friends", async () => {
    const count = () =>
      server.requests.filter(({ operationName }) => operationName === "FriendsAndGroups").length;
    const before = count();
    // User 8 is not in the cached list, and the push does not bring enough to add them, so the
    // list is fetched exactly once more.
    await send("PUSH_FRIEND_UPDATED", update(3, "LOBBY", { userId: 8 }));
    expect(count()).toBe(before + 1);
  });
});

describe("a message", () => {
  // The unseen count equals the message's order, so the count in the list tells which push was
  // applied.
  const push = (groupMsgOrder: number, more: object = {}) => ({
    group: { id: 70, type: "FRIEND", createdAt: at(0), unseenMsgsCount: groupMsgOrder },
    groupMsgOrder,
    type: "USER_FREE_FORM",
    text: `message ${groupMsgOrder}`,
    createdAt: at(1),
    ...more,
  });
  // Reduces a group to its id, its unseen count and the text of its first message, which is the
  // preview.
  const groups = () =>
    useFriendsAndGroupsQuery
      .read({})
      .groups.map(({ id, unseenMsgsCount, groupMsgs }) => [id, unseenMsgsCount, groupMsgs.nodes[0]?.text]);
  const openPage = { query: GroupWithPaginatedMsgsDocument, variables: { groupId: 70 } };
  // Gives undefined as long as the page of the conversation has not been fetched.
  const readPage = () =>
    client.readQuery(openPage)?.groupById?.groupMsgs.nodes.map(({ groupMsgOrder }) => groupMsgOrder);

  test("is sorted in by its order, and the preview shows the newest one, in whichever order they arrive", async () => {
    await client.query(openPage);
    // The page holds 4, 3 and 2. Messages 7 and 5 go on top in order, message 1 lies below the
    // oldest loaded one and is left out, and the second 7 adds no duplicate. The preview stays at
    // 7 although 5 and 1 came later.
    for (const order of [7, 5, 1, 7]) await send("PUSH_NEW_GROUP_MSG", push(order));
    expect(readPage()).toEqual([7, 5, 4, 3, 2]);
    expect(groups()).toEqual([[70, 7, "message 7"]]);
  });

  test("is not lost when an answer that was under way arrives after it", async () => {
    const release = holdNextAnswer();
    // Not awaited, because its answer is held back until release is called. The push has to arrive
    // in between.
    useFriendsAndGroupsQuery.refetch({});
    await send("PUSH_NEW_GROUP_MSG", push(5));
    // The server learns of message 5 only after the refetch has begun and the push has been
    // handled.
    server.fields.currentUserGroups = { nodes: [{ id: 70, unseenMsgsCount: 5, groupMsgs: page([5]) }] };
    release();
    await settle();
    expect(groups()).toEqual([[70, 5, "message 5"]]);
  });

  test("that arrives before the first answer of an opened conversation is fetched", async () => {
    const asked = () =>
      server.requests.filter(({ operationName }) => operationName === "GroupWithPaginatedMsgs").length;
    // The conversation is not open yet, so its page is not fetched for this message.
    await send("PUSH_NEW_GROUP_MSG", push(5));
    expect(asked()).toBe(0);
    const state = app.store.getState();
    // Edits the state in place to open conversation 70, without an action.
    state.msgs.selectedGroupId = 70;
    state.navigation = [{ name: "TOP_LEVEL", state: { routes: [{ name: "MSG" }] } }];
    await send("PUSH_NEW_GROUP_MSG", push(6));
    await send("PUSH_NEW_GROUP_MSG", push(7));
    // Message 6 caused the one fetch. Message 7 found the page in the cache and was put on top
    // without another.
    expect([asked(), readPage()?.[0]]).toEqual([1, 7]);
  });

  test("of an unknown conversation adds that to the list, even if the push lacks some fields", async () => {
    // Has no unseen count, so the list shows 0 for it. The invite in the message below likewise
    // comes with nothing but its id.
    const group = { id: 80, type: "USER_CREATED", createdAt: at(0) };
    await send("PUSH_NEW_GROUP_MSG", push(1, { group, groupInvite: { id: 90 } }));
    expect(groups().at(-1)).toEqual([80, 0, "message 1"]);
    expect(readPage()).toBeUndefined();
  });

  test("that the user was removed from a group takes it out of the list", async () => {
    const removal = { type: "SYSTEM_LEFT_GROUP", systemInitiatorUserId: 5 };
    // The signed-in user is 1. That user 6 was removed leaves the group in the list, and the same
    // message about user 1 takes it out.
    await send("PUSH_NEW_GROUP_MSG", push(5, { ...removal, systemAboutUserIds: [6] }));
    expect(groups()).toHaveLength(1);
    await send("PUSH_NEW_GROUP_MSG", push(6, { ...removal, systemAboutUserIds: [1] }));
    expect(groups()).toEqual([]);
  });

  test("from a friend links the friend to the conversation, and updates the friend's name and avatar", async () => {
    await client.query({ query: ProfileDocument, variables: { id: 6 } });
    // The group has the type FRIEND, so its sender is the friend whom the conversation belongs to.
    await send("PUSH_NEW_GROUP_MSG", push(8, { sender: { userId: 6, displayName: "Noah", avatar: [3] } }));
    const noah = useFriendsAndGroupsQuery.read({}).friends.find(({ id }) => id === 6);
    expect(noah).toMatchObject({ displayName: "Noah", avatar: [3], groupId: 70, group: { id: 70 } });
    // The cache is not enough: an action also tells the store which conversation belongs to the
    // friend.
    expect(app.actions).toContainEqual(
      expect.objectContaining({ type: "friends/selectMsgsGroup", friendId: 6, groupId: 70 }),
    );
  });

  test("about a room of two friends also links them to their conversation", async () => {
    // Without a sender, the friend has to be found among the people the message is about. User 1
    // is the signed-in user, which leaves 6.
    const people = { systemInitiatorUserId: 1, systemAboutUserIds: [6] };
    await send("PUSH_NEW_GROUP_MSG", push(9, { type: "SYSTEM_VOICE_CHAT", sender: null, ...people }));
    expect(useFriendsAndGroupsQuery.read({}).friends.find(({ id }) => id === 6)?.groupId).toBe(70);
  });

  test("that a friend writes to a group does not link the friend to the group", async () => {
    // The type USER_CREATED is what differs from the tests above: a sender in such a group says
    // nothing about a conversation of two.
    const group = { id: 80, type: "USER_CREATED", createdAt: at(0) };
    app.actions.length = 0;
    await send("PUSH_NEW_GROUP_MSG", push(1, { group, sender: { userId: 6 } }));
    expect(app.steps()).not.toContain("friends/selectMsgsGroup");
  });
});

describe("a room", () => {
  // Holds friend 5 and stranger 9, but not the signed-in user. An absent duration stands for a
  // roommate without a known time.
  const push = (more: object = {}) => ({
    roomId: 77,
    endedAt: null,
    lockStatus: "UNLOCKED_FRIENDS_GROUPMATES",
    roommates: [
      { userId: 5, status: "IN_ROOM" },
      { userId: 9, status: "IN_ROOM", duration: 60 },
    ],
    groups: [],
    ...more,
  });
  const history = () => client.readQuery({ query: RoomHistoryListDocument })?.currentUserRoomHistory?.nodes;
  // Gives one entry per friend, for 5 and then 6: the id of the room they can be joined in, or
  // null.
  const joinable = () =>
    client
      .readQuery({ query: JoinableRoomsDocument })
      ?.currentUserRecentlyActiveUserFriends?.nodes.map(({ joinableRoom }) => joinableRoom?.id ?? null);

  beforeEach(async () => {
    // Both lists must be in the cache before a push arrives, since the tests read them from there
    // without asking the server.
    await client.query({ query: RoomHistoryListDocument });
    await client.query({ query: JoinableRoomsDocument });
  });

  test("can be joined through each friend in it, and the names of strangers in it are fetched", async () => {
    await send("PUSH_ROOM_UPDATED", push());
    // The room is open to friends, so it can be joined through 5. It stays out of the history, as
    // neither the user nor one of their groups is part of it.
    expect([joinable(), history()]).toEqual([[77, null], []]);
    const [friendThere] = client.readQuery({ query: JoinableRoomsDocument })!
      .currentUserRecentlyActiveUserFriends!.nodes;
    const names = friendThere!.joinableRoom!.users.nodes.map(
      ({ user }) => user?.userProfileEditable?.displayName,
    );
    // The name of 5 is in the cache from the list of friends, while that of 9 had to be fetched
    // from the server.
    expect(names).toEqual(["Friend 5", "Stranger"]);

    const gone = {
      roommates: [
        { userId: 5, status: "GONE_LEFT" },
        { userId: 6, status: "IN_ROOM" },
      ],
    };
    // Friend 5 has left and 6 is in the room, so the room moves from one to the other. Once it has
    // ended, neither leads to it.
    await send("PUSH_ROOM_UPDATED", push(gone));
    expect(joinable()).toEqual([null, 77]);
    await send("PUSH_ROOM_UPDATED", push({ ...gone, endedAt: at(5) }));
    expect(joinable()).toEqual([null, null]);
  });

  test("that is locked can be joined only by users whom it concerns, and is in their history once", async () => {
    await send("PUSH_ROOM_UPDATED", push({ lockStatus: "LOCKED" }));
    expect([joinable(), history()]).toEqual([[null, null], []]);
    // Group 70 is one of the user's groups, so the locked room concerns them. The push before
    // named no group and changed neither list.
    const locked = push({ lockStatus: "LOCKED", groups: [{ groupId: 70 }] });
    await send("PUSH_ROOM_UPDATED", locked);
    // The repeat has its own push id and is handled in full, so it is the history itself that must
    // not list the room twice.
    await send("PUSH_ROOM_UPDATED", locked);
    expect(joinable()).toEqual([77, null]);
    const durations = history()?.map(({ users }) => users.nodes.map(({ duration }) => duration));
    // One room with two users: 5 came without a duration and counts as 0, and 9 has 60.
    expect(durations).toEqual([[0, 60]]);
  });
});
