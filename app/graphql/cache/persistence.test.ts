import { gql, type DocumentNode } from "@apollo/client";
import type { InMemoryCache } from "@apollo/client/cache";
import { makeMemoryStorage } from "@/platform/memoryStorage";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import {
  CreateRoomAndRingDocument,
  CurrentUserDocument,
  RoomEndedAtFragmentDoc,
  type CurrentUserQuery,
} from "../documents.generated";
import { makeCache } from "./cache";
import { persistCache } from "./persistence";

const dispatch = jest.fn();
const signInAs = (userToken: string | null) => {
  const persistedAcrossUpdates = { ...initialState.persistedAcrossUpdates, userToken };
  const getState = () => ({ ...initialState, persistedAcrossUpdates });
  setLiveStore({ dispatch, getState, subscribe: () => () => {} });
};
const tokenOf = (userId: number) => `x.${btoa(`{"user_id":${userId}}`)}.x`;
beforeEach(() => signInAs(tokenOf(5)));

const currentUser: CurrentUserQuery["currentUser"] = {
  __typename: "User",
  id: 5,
  userProfileEditable: { __typename: "UserProfileEditable", userId: 5, avatar: [3], displayName: "Ada" },
};

/** Starts the app's cache. With the storage of an earlier run, this is the same device's next start. */
const startRun = async (storage = makeMemoryStorage(), prepare?: (cache: InMemoryCache) => void) => {
  const cache = makeCache();
  prepare?.(cache);
  let changeAppState: (state: "active" | "background") => void = () => {};
  const onAppStateChange = (listener: typeof changeAppState) => {
    changeAppState = listener;
    return () => {};
  };
  const persistence = persistCache({ cache, storage, onAppStateChange });
  await persistence.start();
  return { cache, storage, ...persistence, leave: () => changeAppState("background") };
};

const msgsQuery = gql`
  {
    groupById(id: 70) {
      id
      groupMsgs(first: 10) {
        nodes {
          groupId
          groupMsgOrder
        }
        pageInfo {
          hasNextPage
          endCursor
        }
      }
    }
  }
`;

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

test("what the app held when it was left is there at the next start", async () => {
  const first = await startRun();
  first.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  expect(await first.storage.getItem("gqlCache")).toBeNull();
  first.leave();
  await settle();

  const second = await startRun(first.storage);
  expect(second.cache.readQuery({ query: CurrentUserDocument })).toEqual({ currentUser });
});

test("records that no query leads to any more are not stored", async () => {
  const { cache, storage, leave } = await startRun();
  for (const id of [4, 5]) {
    const userProfileEditable = { ...currentUser.userProfileEditable!, userId: id };
    cache.writeQuery({
      query: CurrentUserDocument,
      data: { currentUser: { ...currentUser, id, userProfileEditable } },
    });
  }
  cache.writeFragment({
    id: "Room:7",
    fragment: RoomEndedAtFragmentDoc,
    data: { __typename: "Room", id: 7, endedAt: null },
  });
  leave();
  await settle();
  const kept = JSON.parse((await storage.getItem("gqlCache"))!);
  expect(Object.keys(kept).toSorted()).toEqual(["ROOT_QUERY", "User:5", 'UserProfileEditable:{"userId":5}']);
});

test("only the newest messages of a long conversation are stored, and opening it fetches them again", async () => {
  const write = (cache: InMemoryCache, newest: number, length: number) => {
    const nodes = Array.from({ length }, (_, place) => ({
      __typename: "GroupMsg",
      groupId: 70,
      groupMsgOrder: newest - place,
    }));
    const pageInfo = { __typename: "PageInfo", hasNextPage: true, endCursor: `${newest - length + 1}` };
    const groupMsgs = { __typename: "GroupMsgsConnection", nodes, pageInfo };
    cache.writeQuery({ query: msgsQuery, data: { groupById: { __typename: "Group", id: 70, groupMsgs } } });
  };
  const read = (cache: InMemoryCache) => {
    const { nodes, pageInfo } = cache.readQuery<any>({ query: msgsQuery }).groupById.groupMsgs;
    return [nodes.length, nodes[0].groupMsgOrder, pageInfo.endCursor];
  };
  const first = await startRun();
  first.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  write(first.cache, 300, 250);
  first.leave();
  await settle();

  const { cache } = await startRun(first.storage);
  expect(read(cache)).toEqual([50, 300, null]);
  write(cache, 302, 10);
  expect(read(cache)).toEqual([10, 302, "293"]);
});

test("a snapshot that came to a new phone without the token is not shown to the user who signs in there", async () => {
  const first = await startRun();
  first.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  first.leave();
  await settle();

  signInAs(null);
  const { cache } = await startRun(first.storage);
  expect([cache.extract(), await first.storage.getItem("gqlCache")]).toEqual([{}, null]);
});

test("a snapshot that a full phone could not delete at the sign-out is not shown to the next user", async () => {
  const first = await startRun();
  first.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  first.leave();
  await settle();

  signInAs(tokenOf(6));
  expect((await startRun(first.storage)).cache.extract()).toEqual({});
});

test("records fetched while the snapshot is being read win over those in it", async () => {
  const first = await startRun();
  first.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  first.leave();
  await settle();

  const renamed = {
    ...currentUser,
    userProfileEditable: { ...currentUser.userProfileEditable!, displayName: "Bea" },
  };
  const { getItem } = first.storage;
  const second = await startRun(first.storage, (cache) => {
    first.storage.getItem = (key) => {
      cache.writeQuery({ query: CurrentUserDocument, data: { currentUser: renamed } });
      return getItem(key);
    };
  });
  expect(second.cache.readQuery({ query: CurrentUserDocument })).toEqual({ currentUser: renamed });
});

test("a room's addresses and credentials are neither stored nor taken from an old snapshot", async () => {
  const secrets = {
    currentUserRoomSocketUrl: "wss://rooms/?token=1",
    currentUserRoomIceServers: [{ credential: "x" }],
  };
  const run = await startRun();
  const query = { __typename: "Query", currentUserRoom: null, currentUserRoommates: null, ...secrets };
  const payload = { __typename: "CurrentUserCreateRoomAndRingPayload", query };
  run.cache.write({
    query: CreateRoomAndRingDocument as DocumentNode,
    dataId: "ROOT_MUTATION",
    variables: { friendId: 1, source: "A" },
    result: { currentUserCreateRoomAndRing: payload },
  });
  expect(run.cache.extract().ROOT_QUERY).toMatchObject(secrets);
  run.leave();
  await settle();
  const stored = await run.storage.getItem("gqlCache");
  expect(stored).toContain("currentUserRoommates");
  expect(stored).not.toMatch(/wss:|credential/);

  const rest = { __typename: "Query", currentUser: { __ref: "User:5" } };
  const old = JSON.stringify({ ROOT_QUERY: { ...rest, ...secrets, payload: { query: secrets } } });
  const next = await startRun(makeMemoryStorage({ gqlCache: old }));
  expect(next.cache.extract()).toEqual({ ROOT_QUERY: { ...rest, payload: { query: {} } } });
});

test("a deleted snapshot does not come back through a save under way or a second start", async () => {
  const run = await startRun();
  run.cache.writeQuery({ query: CurrentUserDocument, data: { currentUser } });
  run.leave();
  await run.deleteSnapshot();
  expect(await run.storage.getItem("gqlCache")).toBeNull();

  await run.storage.setItem("gqlCache", JSON.stringify(run.cache.extract()));
  await run.cache.reset();
  await run.start();
  expect(run.cache.extract()).toEqual({});
});

test("an unreadable snapshot is logged, and the app starts with an empty cache", async () => {
  const { cache } = await startRun(makeMemoryStorage({ gqlCache: "{half" }));
  expect(cache.extract()).toEqual({});
  expect(dispatch.mock.calls).toEqual([
    [
      expect.objectContaining({
        category: "UNKNOWN_EVENT",
        logPayload: { action: "GQL", msg: "GQL_CACHE_PERSISTENCE_INIT_FAILED", err: expect.any(SyntaxError) },
      }),
    ],
  ]);
});
