import { LOG_ANYTHING } from "@/logging/logAnything";
import { store } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { client } from "../client";
import { fetchServerTimeOffset, serverTimeOffsetAtom } from "./serverTimeOffset";
import { useCurrentUserQuery } from "./useCurrentUserQuery";
import { useFriendQuery } from "./useFriendQuery";
import { useFriendsAndGroupsQuery } from "./useFriendsAndGroupsQuery";
import { useGemsAndPurchasesQuery } from "./useGemsAndPurchasesQuery";
import { useIsNewRoomUserQuery } from "./useIsNewRoomUserQuery";
import { startTestServer } from "../testing/testServer";

const dispatch = jest.fn();
let server: ReturnType<typeof startTestServer>;

beforeEach(async () => {
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  server = startTestServer();
  await client.clearStore();
  dispatch.mockClear();
});

const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

test("before the first answer every query returns empty values", () => {
  expect(useGemsAndPurchasesQuery.read({})).toEqual({ gems: 0, purchases: [] });
  expect(useCurrentUserQuery.read({})).toEqual({ currentUser: undefined });
  expect(useIsNewRoomUserQuery.read({})).toEqual({ isNewRoomUser: false });
  expect(useFriendQuery.read({ id: 7 })).toEqual({ friend: undefined });
  expect(useFriendQuery.read({})).toEqual({ friend: undefined });
  expect(() => useFriendQuery.read({ id: 7, groupId: 70 })).toThrow("id and groupId cannot both be set");
  expect(useFriendsAndGroupsQuery.read({})).toEqual({
    friendBoosts: [],
    friends: [],
    groups: [],
    systemTime: undefined,
    invite3FriendsChallenge: { secondsLeft: 0, startedAt: undefined, userCount: 0, rewardGivenAt: undefined },
  });
});

test("friends and groups come as the app's own records, boosts apart", async () => {
  const bare = {
    matchingApp: null,
    matchingContext: null,
    joinableRoom: null,
    requestGroup: { id: 4, name: "" },
    groupId: null,
    group: null,
  };
  server.fields.currentUserFriends = {
    nodes: [
      {
        id: 100,
        aboutUserId: 10,
        status: "REQUEST_RECEIVER",
        userProfileEditable: { userId: 10, displayName: "Ada" },
        ...bare,
      },
      {
        id: 110,
        aboutUserId: 11,
        status: "UNACKNOWLEDGED",
        userProfileEditable: { userId: 11 },
        group: { id: 5 },
        matchingApp: { id: 3 },
      },
    ],
  };
  server.fields.currentUserGroups = { nodes: [{ id: 6, unseenMsgsCount: null }] };
  server.fields.currentUser = {
    userPrivateReadonly: { invite3FriendsChallengeLeftSeconds: 60, invite3FriendsChallengeStartedAt: null },
    userRewards: {
      nodes: [
        { id: 1, type: "QUEST" },
        { id: 2, type: "INVITED_THREE_FRIENDS", createdAt: "2024-01-02T00:00:00.000Z" },
        { id: 3, type: "INVITED_THREE_FRIENDS", createdAt: "2024-01-03T00:00:00.000Z" },
      ],
    },
  };
  useFriendsAndGroupsQuery.refetch({});
  await settle();

  const { friends, friendBoosts, groups, invite3FriendsChallenge } = useFriendsAndGroupsQuery.read({});
  expect(friends).toEqual([
    {
      __typename: "UserUserFriend",
      id: 10,
      aboutMe: "text",
      displayName: "Ada",
      avatar: [1],
      status: "text",
      type: "BOOST",
      friendshipStatus: "REQUEST_RECEIVER",
      latestInteractionAt: "2024-05-01T12:00:00.000Z",
      becameFriendsAt: "2024-05-01T12:00:00.000Z",
      isNewFriend: true,
      groupId: null,
      group: null,
      matchingAppId: null,
      matchingContext: { friendBoostCardOrder: undefined },
      joinableRoom: null,
      requestGroupName: null,
    },
  ]);
  expect(Object.keys(friends[0]!.matchingContext)).toEqual(["friendBoostCardOrder"]);
  expect(friendBoosts).toMatchObject([
    { id: 11, group: { id: 5 }, matchingAppId: 3, requestGroupName: "text" },
  ]);
  expect(groups).toMatchObject([{ id: 6, unseenMsgsCount: 0 }]);
  expect(invite3FriendsChallenge).toEqual({
    secondsLeft: 60,
    startedAt: undefined,
    userCount: 1,
    rewardGivenAt: new Date("2024-01-02T00:00:00.000Z"),
  });
  expect(useFriendQuery.read({ id: 10 }).friend).toEqual(friends[0]);
});

test("a friend who comes online leaves the records of all others as they were", async () => {
  const bare = {
    matchingApp: null,
    matchingContext: null,
    joinableRoom: null,
    requestGroup: null,
    group: null,
  };
  const friend = (id: number) => ({
    id,
    aboutUserId: id,
    status: "FRIEND",
    onlineStatus: "OFFLINE",
    ...bare,
  });
  server.fields.currentUserFriends = { nodes: [friend(1), friend(2)] };
  server.fields.currentUserGroups = { nodes: [{ id: 6 }] };
  useFriendsAndGroupsQuery.refetch({});
  await settle();
  const before = useFriendsAndGroupsQuery.read({});
  client.cache.modify({
    id: client.cache.identify({ __typename: "UserUserFriend", aboutUserId: 1 }),
    fields: { onlineStatus: () => "LOBBY" },
  });
  const { friends, groups } = useFriendsAndGroupsQuery.read({});
  expect(friends.map(({ status }) => status)).toEqual(["LOBBY", "OFFLINE"]);
  expect(friends[1]).toBe(before.friends[1]);
  expect(groups[0]).toBe(before.groups[0]);
});

describe("the server's clock", () => {
  beforeEach(() => {
    jest.useFakeTimers({ now: new Date("2024-05-01T11:59:49.600Z") });
    store.set(serverTimeOffsetAtom, 0);
  });

  const answerWith = (currentUserSystemTime: string) => () =>
    new Promise<Response>((resolve) => {
      setTimeout(() => resolve(Response.json({ data: { currentUserSystemTime } })), 400);
    });

  test("is taken as read half a round trip before the answer came, and not cached", async () => {
    server.answer = answerWith("2024-05-01T12:00:00.000Z");
    fetchServerTimeOffset();
    await jest.advanceTimersByTimeAsync(500);
    expect(store.get(serverTimeOffsetAtom)).toBe(10_200);
    expect(client.extract()).toEqual({});
  });

  test("is asked for three times, with longer pauses; only then the failure is logged", async () => {
    server.answer = () => Response.error();
    fetchServerTimeOffset();
    const counts = [];
    for (const ms of [900, 200, 1800, 200, 10_000]) {
      await jest.advanceTimersByTimeAsync(ms);
      counts.push(server.requests.length);
    }
    expect(counts).toEqual([1, 2, 2, 3, 3]);
    expect(store.get(serverTimeOffsetAtom)).toBe(0);
    expect(dispatch.mock.calls).toEqual([
      [
        {
          type: LOG_ANYTHING,
          category: "UNKNOWN_EVENT",
          logPayload: {
            action: "fetchServerTimeOffset",
            msg: "fetchServerTimeOffset failed after 3 attempts",
            err: expect.any(Error),
          },
        },
      ],
    ]);
  });
});
