/*
 * These tests run the invite code against a fake server and the real Apollo cache. The first two
 * send invitations that the server refuses, and check the cached room before and after the answer,
 * the alerts and the requests. The others check the order of list items, and the hook that delays
 * moves between sections, with fake time. The setup before each test fills the cache that the
 * invitation tests then read and edit.
 */
import { act, renderHook } from "@testing-library/react-native";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atoms } from "@/atoms/atomStore";
import type { FriendOrGroup } from "@/flows/core/friends/useActiveFriendsAndGroups";
import { client } from "@/graphql/client";
import { CurrentRoomDocument, RoomHistoryGroupDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { compareFriendAndGroupItems, createPersonItem, type InvitePerson } from "./inviteListItem";
import { inviteGroupToRoom, inviteRoommate } from "./inviteMutations";
import { useInviteListDebouncedSections } from "./list/useInviteListDebouncedSections";

const ROOM = 7;
const stay = (userId: number, status: string) => ({
  id: userId,
  userId,
  status,
  user: { id: userId, userProfileEditable: { userId } },
});

/**
 * The code stands in the second pair of brackets of the message, and different codes lead to
 * different alerts: the first test gets two of them, the second none.
 */
const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  server = startTestServer({
    currentUserRoom: {
      id: ROOM,
      users: { nodes: [stay(1, "IN_ROOM"), stay(2, "GONE_LEFT")] },
      groups: { nodes: [] },
    },
    groupById: { id: 70, name: "Chess" },
  });
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  atoms.set(alertsAtom, []);
  // The cache is emptied first, so that both queries go to the fake server. Group 70 has to be
  // cached, because an invited group is added to the room from its cached fragment and is left out
  // if there is none.
  await client.clearStore();
  await client.query({ query: CurrentRoomDocument });
  await client.query({ query: RoomHistoryGroupDocument, variables: { id: 70 } });
});

const readRoom = () => {
  const { users, groups } = client.readQuery({ query: CurrentRoomDocument })!.currentUserRoom!;
  return [users.nodes.map(({ userId, status }) => [userId, status]), groups.nodes.map(({ id }) => id)];
};
const before = [
  [
    [1, "IN_ROOM"],
    [2, "GONE_LEFT"],
  ],
  [],
];

// Person 2 goes from GONE_LEFT to INVITED and back, and group 70 is added and removed again.
it("shows an invitation at once, and takes it back when it fails", async () => {
  server.fields.currentUserInviteRoommate = refuse("USER_NOT_IN_ROOM");
  server.fields.currentUserInviteGroupToRoom = refuse("USER_NOT_IN_GROUP");
  const sent = [
    inviteRoommate({ pRoomId: ROOM, aboutUserId: 2 }),
    inviteGroupToRoom({ roomId: ROOM, groupId: 70 }),
  ];
  // Nothing has been awaited yet, so this passes only if both calls edit the cache before they
  // first wait.
  expect(readRoom()).toEqual([
    [
      [1, "IN_ROOM"],
      [2, "INVITED"],
    ],
    [70],
  ]);
  await Promise.all(sent);
  expect(readRoom()).toEqual(before);
  expect(atoms.get(alertsAtom).map(({ payload }) => payload.mode)).toEqual(["ERR", "ERR"]);
  // After a refusal the room is fetched again, so the last request is the query and not a
  // mutation.
  expect(server.requests.at(-1)?.operationName).toBe("CurrentRoom");
});

it("shows no alert about somebody who has come meanwhile, and changes no other room", async () => {
  server.fields.currentUserInviteRoommate = refuse("USER_INVITE_ROOMMATE_ABOUT_USER_HAS_STATUS_IN_ROOM");
  // The cached room has id 7 and this invitation is for 8, so the cache edit must skip it.
  const sent = inviteRoommate({ pRoomId: ROOM + 1, aboutUserId: 2 });
  expect(readRoom()).toEqual(before);
  await sent;
  expect(atoms.get(alertsAtom)).toEqual([]);
});

it("lists available people first, then the latest contacts, and strangers last", () => {
  const friend = (status: string, latestInteractionAt: string) =>
    ({ status, latestInteractionAt, group: null }) as unknown as FriendOrGroup;
  // Without messages the group counts from its creation, 2030-03-01, which puts it before the
  // offline friend of 2030-02-01. The friend in the lobby comes first despite the oldest date.
  const group = { createdAt: "2030-03-01", groupMsgs: { nodes: [] } } as unknown as FriendOrGroup;
  const [online, offline, silent] = [
    friend("LOBBY", "2030-01-01"),
    friend("OFFLINE", "2030-02-01"),
    friend("OFFLINE", ""),
  ];
  const ordered = [undefined, silent, offline, group, online].toSorted((a, b) =>
    compareFriendAndGroupItems(a, b),
  );
  // `toSorted` itself puts undefined last, so the next line tests the function alone.
  expect(ordered).toEqual([online, group, offline, silent, undefined]);
  expect(compareFriendAndGroupItems(undefined, silent)).toBeGreaterThan(0);
});

it("keeps the order of rows until nothing has changed for a second, but updates their content at once", () => {
  jest.useFakeTimers();
  const person = (id: number, roomStatus?: InvitePerson["roomStatus"]) =>
    createPersonItem({ id, displayName: "", avatar: null, roomStatus });
  const list = renderHook((items: InvitePerson[]) => useInviteListDebouncedSections(items), {
    initialProps: [],
  });
  const shown = () => {
    const { invited, others, hasJustMoved } = list.result.current;
    // A row appears as its status if it has one, otherwise as its id. The last list holds 1 while
    // a move is recent, else 0.
    return [invited, others]
      .map((rows) => rows.map(({ id, roomStatus }) => roomStatus ?? id))
      .concat([[Number(hasJustMoved())]]);
  };
  list.rerender([person(1), person(2)]);
  expect(shown().slice(0, 2)).toEqual([[], [1, 2]]);
  act(() => jest.advanceTimersByTime(2000));

  list.rerender([person(1, "INVITED"), person(2)]);
  act(() => jest.advanceTimersByTime(900));
  // After 900 ms row 1 has its new status but still stands among the others.
  expect(shown()).toEqual([[], ["INVITED", 2], [0]]);
  act(() => jest.advanceTimersByTime(200));
  // At 1100 ms the timer of 1000 ms has fired, so the row has changed section and the move counts
  // as recent.
  expect(shown()).toEqual([["INVITED"], [2], [1]]);
  act(() => jest.advanceTimersByTime(1000));
  // The limit is exclusive: a move exactly 1000 ms ago is no longer recent.
  expect(shown()[2]).toEqual([0]);
});
