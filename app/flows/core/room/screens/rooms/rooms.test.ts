/*
 * Checks the rules behind the lists of rooms and a room's details: which rooms are listed, counted
 * or filtered, who appears on a card, and how invitations are worded. All tests but the last pass
 * plain objects from createRoom straight to the functions. The last one loads a history through
 * the client into the shared cache, has the old rooms marked there, and reads the result back.
 */
import { cache } from "@/graphql/cache/cache";
import { client } from "@/graphql/client";
import { RoomHistoryListDocument, type RoomHistoryFragment } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { markOldOngoingRoomsAsEndedInCache } from "../../markOldOngoingRoomsAsEndedInCache";
import { describeInvited, getRoomSections, isInvitedRow } from "./details/roomSections";
import { formatUsernamesString } from "./formatUsernamesString";
import { limitPresent, splitPeople } from "./RoomInfo";
import { countLiveRooms, filterRooms, mergeRooms, shouldShowPlayAgain } from "./roomLists";

const ME = 1;
const ENDED = "2030-01-01T01:00:00.000Z";
type Stay = [userId: number, status: "IN_ROOM" | "INVITED" | "GONE_LEFT"];

/**
 * A stay's id combines room and user, so user 2 in room 3 gets 302, and ids of different rooms do
 * not collide while user ids stay below 100. The cast hides from the type checker that fields of
 * the full fragment may be absent.
 */
const createRoom = (id: number, endedAt: string | null, stays: Stay[], groupNames: string[] = []) =>
  ({
    __typename: "Room",
    id,
    endedAt,
    createdAt: "2030-01-01T00:00:00.000Z",
    users: {
      nodes: stays.map(([userId, status]) => ({
        id: 100 * id + userId,
        userId,
        status,
        user: { id: userId, userProfileEditable: { userId, displayName: `User ${userId}`, avatar: null } },
      })),
    },
    groups: { nodes: groupNames.map((name, index) => ({ id: index, name })) },
  }) as unknown as RoomHistoryFragment;

const idsOf = (rooms: { id: number }[]) => rooms.map(({ id }) => id);

test("rooms of friends come before the history, and each room is listed and counted once", () => {
  const live = (id: number) => ({ ...createRoom(id, null, [[2, "IN_ROOM"]]), joinableThroughFriendIds: [2] });
  const history = [createRoom(4, null, [[ME, "INVITED"]]), createRoom(3, ENDED, [[ME, "GONE_LEFT"]])];
  const sources = { joinable: new Map([4, 8, 9].map((id) => [id, live(id)])), history };
  // Room 4 is both joinable and in the history, so its joinable copy is dropped. Rooms 9 and 8 are
  // sorted by falling id, and the history keeps its own order behind them.
  expect(idsOf(mergeRooms(sources))).toEqual([9, 8, 4, 3]);
  expect(countLiveRooms(sources)).toBe(3);
});

test("an open room counts neither as missed nor as joined; an ended one counts as one of the two", () => {
  const rooms = [
    createRoom(1, null, [[ME, "INVITED"]]),
    createRoom(2, ENDED, [[ME, "INVITED"]]),
    createRoom(3, ENDED, [[ME, "GONE_LEFT"]]),
    createRoom(4, ENDED, [[2, "GONE_LEFT"]]),
  ];
  const filtered = (["all", "missed", "joined"] as const).map((filter) =>
    idsOf(filterRooms(rooms, filter, ME)),
  );
  // Room 4 holds no stay of the user, so hasLeft is false and it counts as missed, just like room
  // 2. Room 1 is in neither list because it has no end.
  expect(filtered).toEqual([[1, 2, 3, 4], [2, 4], [3]]);
});

test("playing again needs a room that has ended, and somebody else", () => {
  const alone: Stay[] = [[ME, "GONE_LEFT"]];
  // Somebody who was only invited is company enough, because the check asks only whether the
  // user's stay is the single one.
  const together: Stay[] = [...alone, [2, "INVITED"]];
  expect(shouldShowPlayAgain(createRoom(1, ENDED, together), ME)).toBe(true);
  expect(shouldShowPlayAgain(createRoom(1, ENDED, alone), ME)).toBe(false);
  expect(shouldShowPlayAgain(createRoom(1, null, together), ME)).toBe(false);
  expect(shouldShowPlayAgain(undefined, ME)).toBe(false);
});

test("a card shows the people who were there, the user last, and dimmed those who were only invited", () => {
  const stays: Stay[] = [
    [ME, "GONE_LEFT"],
    [2, "INVITED"],
    [3, "GONE_LEFT"],
  ];
  const { present, others } = splitPeople(createRoom(1, ENDED, stays, ["Chess"]), ME);
  expect(present.map(({ userProfileEditable }) => userProfileEditable?.userId)).toEqual([3, ME]);
  expect(others).toMatchObject([{ userProfileEditable: { userId: 2 } }, { name: "Chess" }]);
  // The limit falls as the argument grows, but 3 and 9 both give 4.
  expect([0, 1, 2, 3, 9].map(limitPresent)).toEqual([8, 6, 5, 4, 4]);
});

test("details list people who were invited and did not come, but not the user while the room is open", () => {
  const stays: Stay[] = [
    [ME, "INVITED"],
    [2, "GONE_LEFT"],
    [3, "INVITED"],
    [4, "INVITED"],
  ];
  const keysOf = (endedAt: string | null) =>
    getRoomSections(createRoom(1, endedAt, stays), ME).map(({ key }) => key);
  expect(keysOf(ENDED)).toEqual(["you", "roommates", "invited"]);
  // While the room is open, only the user's own invitation is hidden; users 3 and 4 still fill the
  // invited section.
  expect(keysOf(null)).toEqual(["roommates", "invited"]);

  const rows = getRoomSections(createRoom(1, ENDED, stays, ["Chess"]), ME).flatMap(({ data }) => data);
  expect(describeInvited(rows.find(isInvitedRow)!)).toBe(
    "User 3 and User 4 invited, but didn't join. Group(s) Chess invited",
  );
  expect([[], ["Ann"], ["Ann", "Ben", "Cat"]].map(formatUsernamesString)).toEqual([
    undefined,
    "Ann",
    "Ann, Ben and Cat",
  ]);
});

test("an old room counts as ended, even if the app never received its end", async () => {
  const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
  // One room starts a minute in the future, the others lie just below and just above two hours.
  // Only the last may be marked as ended.
  const minutesAgo = [-1, 119, 121];
  startTestServer({
    currentUserRoomHistory: {
      nodes: minutesAgo.map((minutes, id) => ({ id: id + 1, createdAt: ago(minutes), endedAt: null })),
    },
  });
  setLiveStore({ dispatch: jest.fn(), getState: () => initialState, subscribe: () => () => {} });
  await client.query({ query: RoomHistoryListDocument });
  // The query above must have finished, because this works on what is already cached. The
  // readQuery after it looks at the cache alone and sends no request.
  markOldOngoingRoomsAsEndedInCache();
  const { nodes } = cache.readQuery({ query: RoomHistoryListDocument })!.currentUserRoomHistory!;
  expect(nodes.map(({ endedAt }) => endedAt !== null)).toEqual([false, false, true]);
});
