import { act, screen } from "@testing-library/react-native";
import { appStateAtom } from "@/atoms/appStateAtom";
import { store as atoms } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { client } from "@/graphql/client";
import { GroupWithPaginatedMsgsDocument } from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { holdNextAnswer } from "@/graphql/testing/testServer";
import { pass } from "@/navigation/testing/openRoute";
import { useGroupQuery } from "../../useGroupQuery";
import { useGroupWithPaginatedMsgsQuery } from "../../useGroupWithPaginatedMsgsQuery";
import { BEN, GROUP, layOut, ME, makeMsg, open, startFakeServer, receive } from "../testing/conversation";

it("older messages are asked for again when the connection was gone for a moment", async () => {
  const server = startFakeServer(GROUP);
  const pageInfo = { hasNextPage: true, endCursor: "after 1" };
  server.fields.groupById = { id: GROUP, groupMsgs: { nodes: [makeMsg(1, BEN, "hello")], pageInfo } };
  await open(GROUP);
  const asked = server.calls("GroupWithPaginatedMsgs");
  server.answer = () => Promise.reject(new TypeError("no line"));
  await act(async () => screen.UNSAFE_getByProps({ id: "msgs" }).props.onEndReached());
  await pass();
  server.answer = null;
  await pass(5000);
  expect(server.calls("GroupWithPaginatedMsgs")).toBe(asked + 2);
});

describe("the newest messages, fetched anew,", () => {
  const shown = () => useGroupWithPaginatedMsgsQuery.read({ groupId: GROUP }).msgs.map(getOrder);
  const getOrder = ({ groupMsgOrder }: { groupMsgOrder: number }) => groupMsgOrder;
  const numbered = (...orders: number[]) => orders.map((order) => makeMsg(order, BEN, `message ${order}`));
  const fetchMsgs = async (nodes: object[], more: object = {}) => {
    startFakeServer(GROUP).fields.groupById = { id: GROUP, groupMsgs: { nodes, pageInfo: more } };
    const query = GroupWithPaginatedMsgsDocument;
    await client.query({ query, variables: { groupId: GROUP }, fetchPolicy: "network-only" });
  };

  it("keep a message that arrived during the request", async () => {
    await fetchMsgs(numbered(2, 1));
    await receive(makeMsg(3, BEN, "news"));
    await fetchMsgs(numbered(2, 1));
    expect(shown()).toEqual([3, 2, 1]);
  });

  it("keep the older ones, unless messages may be missing in between", async () => {
    await fetchMsgs(numbered(5, 4, 3, 2, 1), { hasNextPage: false });
    await fetchMsgs(numbered(7, 6, 5), { hasNextPage: true });
    expect(shown()).toEqual([7, 6, 5, 4, 3, 2, 1]);
    expect(useGroupWithPaginatedMsgsQuery.read({ groupId: GROUP }).pageInfo?.hasNextPage).toBe(false);
    await fetchMsgs(numbered(9, 8));
    expect(shown()).toEqual([9, 8, 7, 6, 5, 4, 3, 2, 1]);
    await receive(makeMsg(12, BEN, "after a silence"));
    await fetchMsgs(numbered(14, 13, 12));
    expect(shown()).toEqual([14, 13, 12]);
  });
});

it("whoever reads older messages keeps them after a lost connection; later a long list is cut", async () => {
  let newest = 250;
  const groupMsgs = ({ first, after }: { first: number; after?: string }) => {
    const start = after ? Number(after) - 1 : newest;
    const orders = Array.from({ length: first }, (_, index) => start - index);
    const nodes = orders.map((order) => makeMsg(order, BEN, `message ${order}`));
    return { nodes, pageInfo: { hasNextPage: true, endCursor: `${orders.at(-1)}` } };
  };
  startFakeServer(GROUP).fields.groupById = { id: GROUP, type: "FRIEND", groupMsgs };
  await open(GROUP);
  const list = () => screen.UNSAFE_getByProps({ id: "msgs" }).props;
  const scrollTo = (y: number) =>
    act(async () =>
      list().onScroll({ nativeEvent: { contentOffset: { y }, layoutMeasurement: { height: 600 } } }),
    );
  await scrollTo(1000);
  for (let page = 1; page < 21; page++) {
    await act(async () => list().onEndReached());
    await pass();
  }
  const shown = () => list().data.map(({ groupMsgOrder }: { groupMsgOrder: number }) => groupMsgOrder);
  const downFrom = (order: number, length: number) => Array.from({ length }, (_, index) => order - index);
  await receive(makeMsg(251, BEN, "news"));
  newest = 275;
  await act(async () => atoms.set(lineReturnsAtom, (count) => count + 1));
  await pass();
  expect(shown()).toEqual(downFrom(275, 235));
  await scrollTo(0);
  await receive(makeMsg(276, BEN, "more news"));
  expect(shown()).toEqual(downFrom(276, 51));
});

describe("messages count as read", () => {
  const marked = ({ requests }: ReturnType<typeof startFakeServer>) =>
    requests.flatMap(({ operationName, variables }) =>
      operationName === "UpdateGroupSeenMsg" ? [variables.seenMsgOrder] : [],
    );
  const unseen = () => useGroupQuery.read({ id: GROUP }).group?.unseenMsgsCount;

  it("only while the user looks at them", async () => {
    const server = startFakeServer(GROUP);
    atoms.set(appStateAtom, "background");
    await open(GROUP);
    await layOut();
    expect(marked(server)).toEqual([]);
    await act(async () => atoms.set(appStateAtom, "active"));
    await pass();
    expect(marked(server)).toEqual([1]);
  });

  it("after the user's own message only if an earlier one arrives late", async () => {
    const server = startFakeServer(GROUP);
    server.fields.updateGroupUserByGroupIdAndUserId = { group: { id: GROUP, unseenMsgsCount: 0 } };
    await open(GROUP);
    await layOut();
    await receive(makeMsg(2, ME, "Yes!"));
    expect(marked(server)).toEqual([1]);
    await receive(makeMsg(4, ME, "Where are you?"));
    await receive(makeMsg(3, BEN, "Are you there?"));
    expect(marked(server)).toEqual([1, 4]);
  });

  it("also when the list of friends was being fetched meanwhile", async () => {
    const server = startFakeServer(GROUP);
    const group = server.fields.groupById as { unseenMsgsCount: number };
    server.fields.updateGroupUserByGroupIdAndUserId = () => ({
      group: Object.assign(group, { unseenMsgsCount: 0 }),
    });
    await open(GROUP);
    const release = holdNextAnswer();
    useFriendsAndGroupsQuery.refetch({});
    await layOut();
    release();
    await pass();
    expect(unseen()).toBe(0);
  });

  it("once the connection is back, and an earlier call that failed late does not undo it", async () => {
    const server = startFakeServer(GROUP);
    server.fields.updateGroupUserByGroupIdAndUserId = { group: { id: GROUP, unseenMsgsCount: 0 } };
    await open(GROUP);
    let giveUp = () => {};
    server.answer = () => new Promise((_, reject) => (giveUp = () => reject(new TypeError("no line"))));
    await layOut();
    server.answer = null;
    await act(async () => atoms.set(lineReturnsAtom, (count) => count + 1));
    giveUp();
    await pass();
    expect([marked(server), unseen()]).toEqual([[1, 1], 0]);
  });
});
