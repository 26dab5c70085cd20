/*
 * Checks the plain functions behind the friends list without rendering anything: which entries are
 * shown, in what order, where each row is placed and how long group names are cut. The small
 * builders make partial records with just the fields these functions need, and results are
 * compared by id or row name.
 */
import { getActiveFriendsAndGroups, type FriendOrGroup } from "../../useActiveFriendsAndGroups";
import { sortOnlineFriends } from "../stories/useOnlineFriends";
import { arrangeRows, layOutRows } from "./friendListRows";
import { shortenGroupName } from "./shortenGroupName";

/**
 * Pads the hour to two digits, so that `at(9)` gives "09" and the timestamps are valid and also
 * sort correctly as text.
 */
const at = (hour: number) => `2030-01-01T${String(hour).padStart(2, "0")}:00:00.000Z`;
const friend = (id: number, fields = {}) =>
  ({ id, status: "LOBBY", latestInteractionAt: at(1), group: null, joinableRoom: null, ...fields }) as never;
const messages = (hour: number) => ({ groupMsgs: { nodes: [{ createdAt: at(hour) }] } });
const idsOf = (entries: { id: number }[]) => entries.map(({ id }) => id);

// The ids follow the hours 7, 5, 3, 2 and none. Friend 1 counts with its message at 2, not its
// interaction at 9, and group 12 has no messages, so its creation at 3 counts. Inactive friend 3
// and group 13, a conversation of two, are left out.
it("sorts friends and groups by their latest interaction, and leaves out conversations of two", () => {
  const friends = [
    friend(1, { latestInteractionAt: at(9), group: messages(2) }),
    friend(2, { latestInteractionAt: at(5) }),
    friend(3, { status: "INACTIVE", latestInteractionAt: at(9) }),
    friend(4, { latestInteractionAt: undefined }),
  ];
  const groups = [
    { id: 11, type: "USER_CREATED", ...messages(7) },
    { id: 12, type: "EXTERNAL_APP", createdAt: at(3), groupMsgs: { nodes: [] } },
    { id: 13, type: "FRIEND", ...messages(8) },
  ] as never[];
  expect(idsOf(getActiveFriendsAndGroups({ friends, groups }))).toEqual([11, 2, 12, 1, 4]);
});

// Friends 6 and 2 can both be joined, and room 40 goes before room 12. Friend 4 precedes 3 by the
// later hour, while 1 comes last because its status outweighs its hour 9. Offline friend 5 is
// dropped.
it("puts friends first whom the user can join, then sorts by status and latest interaction", () => {
  const friends = [
    friend(1, { status: "AWAY", latestInteractionAt: at(9) }),
    friend(2, { status: "ROOM", joinableRoom: { id: 12 } }),
    friend(3),
    friend(4, { latestInteractionAt: at(2) }),
    friend(5, { status: "OFFLINE" }),
    friend(6, { status: "ROOM", joinableRoom: { id: 40 } }),
  ];
  expect(idsOf(sortOnlineFriends(friends))).toEqual([6, 2, 4, 3, 1]);
});

// Without any people there are no rows at all, not even the banner, which is what lets the list
// show its empty state. With fewer than three active entries, the suggestions follow the last one.
it("shows suggestions after the third row, and inactive friends only when they are asked for", () => {
  const people = (count: number): FriendOrGroup[] => Array.from({ length: count }, (_, id) => friend(id));
  const arrange = (active: number, inactive: number, isInactiveShown = false) =>
    arrangeRows({ active: people(active), inactive: people(inactive) as never, isInactiveShown }).map(
      (row) => (typeof row === "string" ? row : "person"),
    );
  expect(arrange(0, 0)).toEqual([]);
  expect(arrange(2, 0)).toEqual(["banner", "person", "person", "suggestions"]);
  expect(arrange(4, 0)).toEqual(["banner", "person", "person", "person", "suggestions", "person"]);
  expect(arrange(0, 2)).toEqual(["banner", "suggestions", "inactiveHeader"]);
  expect(arrange(0, 2, true)).toEqual(["banner", "suggestions", "inactiveHeader", "person", "person"]);
});

it("computes the position of each row, also with other rows between the people", () => {
  const rows = arrangeRows({ active: [friend(1)], inactive: [friend(2)], isInactiveShown: true });
  const places = layOutRows(rows, { banner: 0, suggestions: 136, inactiveHeader: 50 });
  const [, , suggestions, header, last] = places;
  // The banner is 0 high, so the suggestions start right after the one friend above them.
  expect(suggestions!.offset).toBe(places[1]!.length);
  expect(header!.offset).toBe(suggestions!.offset + 136);
  expect(last!.offset).toBe(header!.offset + 50);
});

// Up to 20 characters stay as they are; longer names keep 18 and get three dots. The family emoji
// counts as one character although it is 11 UTF-16 units long, so 20 of them are not cut.
it.each([
  ["Exactly twenty chars", "Exactly twenty chars"],
  ["Twenty-one characters", "Twenty-one charact..."],
  ["The words end here a blank", "The words end here..."],
  ["👩‍👩‍👧‍👦".repeat(20), "👩‍👩‍👧‍👦".repeat(20)],
  ["👩‍👩‍👧‍👦".repeat(21), `${"👩‍👩‍👧‍👦".repeat(18)}...`],
])("shortens the group's name %s", (name, expected) => expect(shortenGroupName(name)).toBe(expected));
