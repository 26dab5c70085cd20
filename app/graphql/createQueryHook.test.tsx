import { ApolloProvider } from "@apollo/client/react";
import { act, renderHook } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import type { PropsWithChildren } from "react";
import { store } from "@/atoms/atomStore";
import { appStateAtom } from "@/atoms/appStateAtom";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { client } from "./client";
import { createQueryHook } from "./createQueryHook";
import {
  CurrentUserDocument,
  GroupDocument,
  GroupWithPaginatedMsgsDocument,
  type GroupWithPaginatedMsgsQueryVariables,
} from "./documents.generated";
import { startTestServer } from "./testing/testServer";

const dispatch = jest.fn();
const logged = () => dispatch.mock.calls.map(([action]) => action.logPayload);
const wrapper = ({ children }: PropsWithChildren) => (
  <AtomProvider store={store}>
    <ApolloProvider client={client}>{children}</ApolloProvider>
  </AtomProvider>
);
const render = <Props, Result>(useHook: (props: Props) => Result, initialProps: Props) =>
  renderHook(useHook, { wrapper, initialProps });
/** Lets time pass, and waits for the answers and renders in it. */
const pass = (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms));

let server: ReturnType<typeof startTestServer>;

beforeEach(async () => {
  jest.useFakeTimers();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  server = startTestServer();
  await client.clearStore();
  dispatch.mockClear();
});

const makeNameQuery = (map = jest.fn((name: string | undefined) => ({ name }))) => ({
  map,
  useNameQuery: createQueryHook(CurrentUserDocument, {
    data: (answer) => map(answer?.currentUser?.userProfileEditable?.displayName ?? undefined),
  }),
});

const setName = (displayName: string) => {
  server.fields.currentUser = { id: 1, userProfileEditable: { userId: 1, displayName } };
};

const useGroupQuery = createQueryHook(GroupDocument, {
  variables: ({ id }: { id: number | null }) => {
    if (id === 0) throw new Error("There is no group 0");
    return id ? { id } : "SKIP";
  },
  data: (answer) => ({ group: answer?.groupById }),
});

test("screens get named values, mapped once for all of them and for reads outside of screens", async () => {
  setName("Ada");
  const { map, useNameQuery } = makeNameQuery();
  const one = render(useNameQuery, {});
  const other = render(useNameQuery, {});
  expect(one.result.current).toMatchObject({ name: undefined, loading: true });
  await pass();
  expect(one.result.current).toMatchObject({ name: "Ada", loading: false });
  expect(other.result.current.name).toBe("Ada");
  expect(useNameQuery.read({})).toEqual({ name: "Ada" });
  expect(map.mock.calls.filter(([name]) => name)).toEqual([["Ada"]]);
  expect(server.requests).toHaveLength(1);

  setName("Grace");
  useNameQuery.refetch({});
  await pass();
  expect([one.result.current.name, other.result.current.name]).toEqual(["Grace", "Grace"]);
});

test("a refetch during an earlier one asks the server once more", async () => {
  const { useNameQuery } = makeNameQuery();
  const answerLate = (ms: number, displayName: string) => {
    server.fields.currentUser = () =>
      new Promise((resolve) => {
        setTimeout(() => resolve({ id: 1, userProfileEditable: { userId: 1, displayName } }), ms);
      });
  };
  answerLate(500, "Ada");
  const { result } = render(useNameQuery, {});
  useNameQuery.refetch({});
  await pass(100);
  answerLate(100, "Grace");
  useNameQuery.refetch({});
  useNameQuery.refetch({});
  await pass(1000);
  expect(result.current.name).toBe("Grace");
  expect(server.requests).toHaveLength(3);
});

test("a screen opened without a connection gets its answer soon after the connection is back", async () => {
  setName("Ada");
  server.answer = () => Promise.reject(new TypeError("no line"));
  const { result } = render(makeNameQuery().useNameQuery, {});
  await pass(600_000);
  expect(server.requests.length).toBeLessThan(20);
  server.answer = null;
  act(() => store.set(lineReturnsAtom, (count) => count + 1));
  await pass(2500);
  expect(result.current.name).toBe("Ada");
});

const refuse = (message: string) => () => Response.json({ data: null, errors: [{ message }] });

test.each(["[halvo][UNKNOWN_ERR]", "[halvo][TOO_MANY_REQUESTS]", "canceling statement due to timeout"])(
  "a query that failed with %s is retried until the server answers",
  async (message) => {
    setName("Ada");
    server.answer = refuse(message);
    const { result } = render(makeNameQuery().useNameQuery, {});
    await pass(1000);
    server.answer = null;
    await pass(1500);
    expect(result.current.name).toBe("Ada");
  },
);

test("cached data is brought up to date by a retry, when the first request was lost", async () => {
  setName("Ada");
  await client.query({ query: CurrentUserDocument });
  setName("Grace");
  server.answer = () => Promise.reject(new TypeError("no line"));
  const { result } = render(makeNameQuery().useNameQuery, { fetchPolicy: "cache-and-network" } as object);
  await pass(1000);
  expect(result.current.name).toBe("Ada");
  server.answer = null;
  await pass(1500);
  expect(result.current.name).toBe("Grace");
});

test("a screen keeps showing its data during a retry, however long that takes", async () => {
  setName("Ada");
  const { result } = render(makeNameQuery().useNameQuery, {});
  await pass();
  server.answer = () => Promise.reject(new TypeError("no line"));
  act(() => void result.current.refresh().catch(() => undefined));
  await pass();
  server.answer = () => new Promise(() => {});
  await pass(2500);
  expect(server.requests).toHaveLength(3);
  expect([result.current.name, result.current.loading]).toEqual(["Ada", false]);
});

test("a failed query is not retried in the background, but soon after the app is opened again", async () => {
  setName("Ada");
  server.answer = () => Promise.reject(new TypeError("no line"));
  const { result } = render(makeNameQuery().useNameQuery, {});
  await pass(100_000);
  act(() => store.set(appStateAtom, "background"));
  const whileSeen = server.requests.length;
  await pass(3_600_000);
  expect(server.requests).toHaveLength(whileSeen);
  server.answer = null;
  act(() => store.set(appStateAtom, "active"));
  await pass(2500);
  expect(result.current.name).toBe("Ada");
});

test.each([
  ["the server refused it", refuse("[halvo][NO]")],
  ["its user was signed out", () => Response.json({ err: { msg: "[halvo][NO]" } }, { status: 401 })],
])("a query that failed because %s is not retried", async (_, answer) => {
  server.answer = answer;
  render(makeNameQuery().useNameQuery, {});
  await pass(600_000);
  expect(server.requests).toHaveLength(1);
});

test("a query that lacks what it needs, or refuses its options, sends nothing", async () => {
  const { result, rerender } = render(useGroupQuery, { id: null, pollInterval: 100 } as Parameters<
    typeof useGroupQuery
  >[0]);
  await pass(1000);
  expect(logged()).toEqual([]);
  rerender({ id: 0 });
  expect(logged()[0]).toEqual({
    action: "createQueryHook",
    msg: "Error extracting variables",
    err: new Error("There is no group 0"),
    info: { query: "Group", options: { id: 0 } },
  });
  await pass(1000);
  expect(server.requests).toHaveLength(0);
  expect(useGroupQuery.read({ id: null })).toEqual({ group: undefined });
  expect(() => useGroupQuery.read({ id: 0 })).toThrow("There is no group 0");

  server.fields.groupById = ({ id }: { id: number }) => ({ id });
  rerender({ id: 7 });
  await pass();
  expect(result.current.group?.id).toBe(7);
});

test("a record that the server does not know is asked for once", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  server.fields.groupById = null;
  const { result } = render(useGroupQuery, { id: 7 });
  await pass(1000);
  expect(result.current).toMatchObject({ group: null, loading: false });
  expect(server.requests).toHaveLength(1);
});

test("a mapper that fails is logged, and the screen keeps what it had", async () => {
  setName("Ada");
  const { useNameQuery } = makeNameQuery(
    jest.fn((name) => {
      if (name === "Bad") throw new Error("Cannot map");
      return { name };
    }),
  );
  const { result } = render(useNameQuery, {});
  await pass();
  setName("Bad");
  useNameQuery.refetch({});
  await pass();
  expect(result.current.name).toBe("Ada");
  expect(logged()).toEqual([
    {
      action: "createQueryHook",
      msg: "Error running data mapper",
      err: new Error("Cannot map"),
      info: { query: "CurrentUser", key: "EMPTY" },
    },
  ]);
});

test("no mapped values of the old user are left after signing out", async () => {
  setName("Ada");
  const { map, useNameQuery } = makeNameQuery();
  await client.query({ query: CurrentUserDocument });
  expect(useNameQuery.read({})).toEqual({ name: "Ada" });
  await client.clearStore();
  map.mockImplementationOnce(() => {
    throw new Error("Cannot map");
  });
  expect(useNameQuery.read({})).toEqual({ name: undefined });
});

test("polls wait for the answer before, survive a failure, rest in the background, and end with the screen", async () => {
  const { useNameQuery } = makeNameQuery();
  const options = { pollInterval: 2000, fetchPolicy: "no-cache" } as const;
  const { result, rerender, unmount } = render(useNameQuery, options as Parameters<typeof useNameQuery>[0]);
  await pass();
  const counts = [server.requests.length];
  const answerAfter = (ms: number, response: () => Response) => () =>
    new Promise<Response>((resolve) => setTimeout(() => resolve(response()), ms));
  server.answer = answerAfter(3000, () => Response.error());
  for (const ms of [1900, 200, 2900, 1900, 200]) {
    await pass(ms);
    counts.push(server.requests.length);
    expect(result.current.refreshing).toBe(false);
  }
  expect(counts).toEqual([1, 1, 2, 2, 2, 3]);

  await pass(3000);
  rerender({ ...options, skip: true });
  await pass(10_000);
  expect(server.requests).toHaveLength(3);
  rerender(options);
  await pass(5000);
  act(() => store.set(appStateAtom, "background"));
  const whileSeen = server.requests.length;
  expect(whileSeen).toBeGreaterThan(3);
  await pass(20_000);
  expect(server.requests).toHaveLength(whileSeen);

  act(() => store.set(appStateAtom, "active"));
  await pass(2500);
  const last = server.requests.length;
  expect(last).toBe(whileSeen + 1);
  unmount();
  await pass(10_000);
  expect(server.requests).toHaveLength(last);
});

test("`isKnown` is false until the first answer, and stays true after it", async () => {
  const { useNameQuery } = makeNameQuery();
  server.answer = () => Response.error();
  const { result } = render(useNameQuery, {});
  await pass();
  expect([result.current.isKnown, result.current.loading]).toEqual([false, false]);
  server.answer = null;
  await pass(5000);
  expect(result.current.isKnown).toBe(true);
  server.answer = () => Response.error();
  act(() => void result.current.refresh().catch(() => undefined));
  await pass();
  expect(result.current.isKnown).toBe(true);
});

test("a refresh by the user shows until its answer or failure", async () => {
  const { useNameQuery } = makeNameQuery();
  const { result } = render(useNameQuery, {});
  await pass();
  for (const answer of [null, () => Response.error()]) {
    server.answer = answer;
    act(() => void result.current.refresh());
    expect(result.current.refreshing).toBe(true);
    await pass();
    expect(result.current.refreshing).toBe(false);
  }
  expect(server.requests).toHaveLength(3);
});

test("a further page is joined to those before", async () => {
  const useMsgsQuery = createQueryHook(GroupWithPaginatedMsgsDocument, {
    variables: ({ groupId }: Pick<GroupWithPaginatedMsgsQueryVariables, "groupId">) => ({ groupId }),
    data: (answer) => ({ orders: answer?.groupById?.groupMsgs.nodes.map((msg) => msg.groupMsgOrder) }),
    fetchMoreUpdateQuery: (stored, { fetchMoreResult }) => {
      if (!stored.groupById || !fetchMoreResult.groupById) return stored;
      const { groupMsgs } = fetchMoreResult.groupById;
      const nodes = [...stored.groupById.groupMsgs.nodes, ...groupMsgs.nodes];
      return { groupById: { ...stored.groupById, groupMsgs: { ...groupMsgs, nodes } } };
    },
  });
  server.fields.groupById = {
    id: 7,
    groupMsgs: ({ after }: { after?: string }) => ({ nodes: [{ groupId: 7, groupMsgOrder: after ? 1 : 2 }] }),
  };
  const { result } = render(useMsgsQuery, { groupId: 7 });
  await pass();
  act(() => void result.current.fetchMore({ after: "cursor" }));
  await pass();
  expect(result.current.orders).toEqual([2, 1]);
  expect(server.requests.at(-1)!.variables).toEqual({ groupId: 7, after: "cursor" });
});

test("a query whose options are taken away returns no old answer", async () => {
  server.fields.groupById = { id: 7 };
  const { result, rerender } = render(useGroupQuery, { id: 7 } as { id: number | null });
  await pass();
  expect(result.current.group).toMatchObject({ id: 7 });
  rerender({ id: null });
  expect(result.current.group).toBeUndefined();
});
