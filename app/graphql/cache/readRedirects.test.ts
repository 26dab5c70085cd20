import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { client } from "../client";
import {
  FriendDocument,
  FriendsAndGroupsDocument,
  GameDocument,
  GamesDocument,
  GameVersionDocument,
  GroupDocument,
  JoinableRoomDocument,
  ProfileDocument,
  ProfilesDocument,
  RoomHistoryDetailsDocument,
  RoomHistoryListDocument,
} from "../documents.generated";
import { getCacheListKey } from "./getCacheListKey";
import { startTestServer } from "../testing/testServer";

let server: ReturnType<typeof startTestServer>;

const friend = (aboutUserId: number, rest: object) => ({
  id: aboutUserId * 10,
  aboutUserId,
  status: "FRIEND",
  userProfileEditable: { userId: aboutUserId },
  joinableRoom: null,
  ...rest,
});

/** The answer to a cache-first read, and whether the server was asked for it. */
const read = async <Data>(query: TypedDocumentNode<Data, any>, variables: OperationVariables) => {
  const before = server.requests.length;
  const { data } = await client.query<Data, OperationVariables>({ query, variables });
  return { data: data as Data, isAsked: server.requests.length > before };
};

beforeEach(async () => {
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  await client.clearStore();
  server = startTestServer({
    currentUserFriends: {
      nodes: [
        friend(7, { groupId: 70, group: { id: 70 }, joinableRoom: { id: 700 } }),
        friend(8, { groupId: 80, group: { id: 80 } }),
        friend(9, { groupId: 90, group: { id: 90 }, status: "UNACKNOWLEDGED" }),
      ],
    },
    currentUserGroups: { nodes: [{ id: 71 }] },
    currentUserRoomHistory: { nodes: [{ id: 700, users: { nodes: [] } }] },
    groupById: ({ id }: { id: number }) => ({ id }),
    gameVersionByGameIdAndGameVersionId: (keys: object) => keys,
    userProfileEditables: ({ filter }: { filter: { userId: { in: number[] } } }) => ({
      nodes: filter.userId.in.map((userId) => ({ userId })),
    }),
    currentUserJoinableRoom: ({ pRoomId = 702 }) => ({ room: { id: pRoomId, users: { nodes: [] } } }),
    currentUserAllGames: { nodes: [{ id: 5, latestVersion: { gameId: 5, gameVersionId: 2 } }] },
  });
  await client.query({ query: FriendsAndGroupsDocument });
  await client.query({ query: RoomHistoryListDocument });
  await client.query({ query: GamesDocument });
});

test.each([
  ["a group", GroupDocument, { id: 71 }, true],
  ["a friend's conversation", GroupDocument, { id: 80 }, true],
  ["another group", GroupDocument, { id: 72 }, false],
  ["a game", GameDocument, { id: 5 }, true],
  ["a version of it", GameVersionDocument, { gameId: 5, gameVersionId: 2 }, true],
  ["another version of it", GameVersionDocument, { gameId: 5, gameVersionId: 3 }, false],
  ["a room", RoomHistoryDetailsDocument, { roomId: 700 }, true],
  ["a profile", ProfileDocument, { id: 8 }, true],
  ["nobody's profile", ProfilesDocument, { ids: [] }, true],
  ["profiles", ProfilesDocument, { ids: [8, 7] }, true],
  ["profiles of which one is missing", ProfilesDocument, { ids: [7, 99] }, false],
  ["a friend", FriendDocument, { id: 8 }, true],
  ["a friend by the conversation", FriendDocument, { groupId: 80 }, true],
  ["a friend by id, when the conversation is unknown", FriendDocument, { groupId: 1, id: 8 }, true],
  ["a friendship that is not acknowledged", FriendDocument, { id: 9 }, false],
  ["the room of a friend", JoinableRoomDocument, { friendId: 7 }, true],
  ["a room before that of a friend", JoinableRoomDocument, { friendId: 7, roomId: 701 }, false],
  ["the room of a friend who is in none", JoinableRoomDocument, { friendId: 8 }, false],
  ["the room behind a link", JoinableRoomDocument, { linkKey: "key" }, false],
])("%s", async (_name, query, variables, isCached) => {
  const first = await read<unknown>(query as TypedDocumentNode<unknown, any>, variables);
  expect(first.isAsked).toBe(!isCached);
  expect((await read<unknown>(query as TypedDocumentNode<unknown, any>, variables)).isAsked).toBe(false);
});

test("profiles come in the order in which they were asked for", async () => {
  const { data } = await read(ProfilesDocument, { ids: [8, 7] });
  expect(data.userProfileEditables?.nodes.map(({ userId }) => userId)).toEqual([8, 7]);
});

test("a list key names type and id", () => {
  expect(getCacheListKey({ __typename: "Group", id: 7 })).toBe("Group:7");
});

test("a refusal to join a room is shown, though the room's record is cached", async () => {
  server = startTestServer({ currentUserJoinableRoom: { room: null, err: "ROOM_IS_FULL" } });
  const { data } = await client.query({
    query: JoinableRoomDocument,
    variables: { roomId: 700 },
    fetchPolicy: "network-only",
  });
  expect(data?.currentUserJoinableRoom).toMatchObject({ room: null, err: "ROOM_IS_FULL" });
});
