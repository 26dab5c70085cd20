import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { cache } from "./cache/cache";
import { updateFragment, updateQuery } from "./cacheEdits";
import { client } from "./client";
import {
  CurrentRoomDocument,
  FriendsAndGroupsDocument,
  GroupInfoFragmentDoc,
  GroupWithPaginatedMsgsDocument,
  RoomHistoryFragmentDoc,
} from "./documents.generated";
import { startTestServer } from "./testing/testServer";

const groupId = (id: number) => cache.identify({ __typename: "Group", id });

beforeEach(async () => {
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  startTestServer({ currentUserGroups: { nodes: [{ id: 7, unseenMsgsCount: 3, name: "Chess" }] } });
  await client.clearStore();
  await client.query({ query: FriendsAndGroupsDocument });
});

const readGroup = () => client.readQuery({ query: FriendsAndGroupsDocument })!.currentUserGroups!.nodes[0]!;

test("an edited query or record shows wherever it is read", () => {
  updateFragment({
    id: groupId(7),
    fragment: GroupInfoFragmentDoc,
    produceNewData: (group) => {
      group.unseenMsgsCount = 0;
    },
  });
  updateQuery({
    query: FriendsAndGroupsDocument,
    produceNewData: (answer) => {
      answer.currentUserGroups!.nodes[0]!.name = "Go";
    },
  });
  expect(readGroup()).toMatchObject({ unseenMsgsCount: 0, name: "Go" });
});

test("an answer or record of which the cache lacks a part is not edited", () => {
  const before = cache.extract();
  const produceNewData = jest.fn();
  updateQuery({ query: CurrentRoomDocument, produceNewData });
  updateQuery({ query: GroupWithPaginatedMsgsDocument, variables: { groupId: 7 }, produceNewData });
  updateFragment({ id: groupId(8), fragment: GroupInfoFragmentDoc, produceNewData });
  updateFragment({ id: undefined, fragment: GroupInfoFragmentDoc, produceNewData });
  expect(produceNewData).not.toHaveBeenCalled();
  expect(cache.extract()).toEqual(before);
});

test("an edit that fails writes nothing", () => {
  const produceNewData = (group: { name: string | null }) => {
    group.name = "Half";
    throw new Error("Bug");
  };
  expect(() => updateFragment({ id: groupId(7), fragment: GroupInfoFragmentDoc, produceNewData })).toThrow(
    "Bug",
  );
  expect(readGroup().name).toBe("Chess");
});

test("a record can be edited through a fragment that includes others", async () => {
  await client.query({ query: CurrentRoomDocument });
  updateFragment({
    id: cache.identify({ __typename: "Room", id: 1 }),
    fragment: RoomHistoryFragmentDoc,
    produceNewData: (room) => {
      room.users.nodes = [];
    },
  });
  expect(client.readQuery({ query: CurrentRoomDocument })?.currentUserRoom?.users.nodes).toEqual([]);
});
