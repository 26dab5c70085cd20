/*
 * Checks the order of friends and of group members, the sets of statuses that count as online or
 * callable, and the time by which conversations are sorted. The status table serves both
 * comparisons and also supplies the statuses for the third test.
 */
import { compareFriendsForSort, compareGroupmatesForSort, getLatestInteractionAt } from "./friendOrder";
import { canCallFriend, isFriendOnline, onlineStatusSortOrder } from "./onlineStatus";

/**
 * Both have the same ISO format, so comparing them as text puts them in order of time.
 */
const [early, late] = ["2024-01-01T00:00:00Z", "2024-02-01T00:00:00Z"];

test("friends in the lobby come first, then by their latest interaction", () => {
  const friends = [
    { status: "OFFLINE", latestInteractionAt: late },
    { status: "LOBBY", latestInteractionAt: early },
    { status: "AWAY", latestInteractionAt: early },
    { status: "LOBBY", latestInteractionAt: late },
  ];
  const [offline, earlyLobby, away, lateLobby] = friends;
  // The offline friend comes last despite a late interaction, since status is compared first: 0,
  // 0, 3, 5.
  expect(friends.toSorted(compareFriendsForSort)).toEqual([lateLobby, earlyLobby, away, offline]);
  expect(compareFriendsForSort(away!, { ...away! })).toBe(0);
});

test("members of a group come by status, then by age of their account; those without a status last", () => {
  const members = [
    { userId: 1, onlineStatus: null },
    { userId: 9, onlineStatus: "AWAY" },
    { userId: 7, onlineStatus: "LOBBY" },
    { userId: 3, onlineStatus: "LOBBY" },
  ];
  // User 1 has the lowest id but no status, which ranks as Infinity; 3 and 7 share rank 0, so the
  // id decides.
  expect(members.toSorted(compareGroupmatesForSort).map(({ userId }) => userId)).toEqual([3, 7, 9, 1]);
});

test("which statuses count as online, and which friends can be called", () => {
  // A status that is not in the table is neither online nor callable.
  const statuses = [...Object.keys(onlineStatusSortOrder), "SOMETHING_NEW"];
  expect(statuses.filter(isFriendOnline)).toEqual(["LOBBY", "MATCHING_IN_PROGRESS", "ROOM", "AWAY"]);
  expect(statuses.filter(canCallFriend)).toEqual(["LOBBY", "AWAY", "OFFLINE"]);
});

test("the time of a conversation is that of its newest message, or else of the friend or the group", () => {
  const withMessage = { groupMsgs: { nodes: [{ createdAt: late }] } };
  const silent = { groupMsgs: { nodes: [] } };
  expect(getLatestInteractionAt({ group: withMessage, latestInteractionAt: early })).toBe(late);
  expect(getLatestInteractionAt({ group: silent, latestInteractionAt: early })).toBe(early);
  expect(getLatestInteractionAt({ group: null, latestInteractionAt: early })).toBe(early);
  // Without a `group` field the entry is itself the group, and its own creation time is the
  // fallback.
  expect(getLatestInteractionAt({ ...withMessage, createdAt: early })).toBe(late);
  expect(getLatestInteractionAt({ ...silent, createdAt: early })).toBe(early);
});
