/*
 * Checks describeJoining with one table in which each row names a kind of room, the arguments for
 * the local helper and the expected result. The helper fills in an ordinary situation, lets the
 * row override parts of it, and reduces the card to heading, subheading, roommates and offer. The
 * image is not compared, so a wrong picture would pass here.
 */
import { describeJoining, type JoinSituation } from "./describeJoining";
import type { JoinableRoomAnswer } from "./useJoinableRoomQuery";

const person = (id: number, displayName: string) => ({
  id,
  userProfileEditable: { userId: id, displayName },
});
const me = person(1, "Me");
const ada = person(2, "Ada");

/**
 * With the default groupIds 5, 6 and 8, group 6 drops out because it has no name and group 7
 * because the user is not in it. That leaves "Chess club, Band" for the text.
 */
const groups = [
  { id: 5, name: "Chess club" },
  { id: 6, name: null },
  { id: 7, name: "Strangers" },
  { id: 8, name: "Band" },
];
/**
 * The fields come last, so a row can replace any default, for example invitedBy with null.
 */
const room = (fields: object = {}) => ({
  id: 9,
  endedAt: null,
  isRoomFull: false,
  invitedBy: ada,
  users: { nodes: [] },
  groups: { nodes: [] },
  ...fields,
});
/**
 * The entry says GONE_LEFT, yet it still counts as having been in the room: describeJoining
 * compares only the user's id and does not look at the status.
 */
const beenHere = { users: { nodes: [{ status: "GONE_LEFT", user: me }] } };
/**
 * The code that is passed in starts with ROOM itself, so "ROOM_FULL" becomes
 * USER_JOINABLE_ROOM_ROOM_FULL, the doubled form that describeJoining looks for.
 */
const refusal = (code: string) => `[halvo][USER_JOINABLE_ROOM_${code}]`;

/**
 * Hides Jest's global describe within this module. An answer of null turns into undefined, meaning
 * that nothing has arrived, while {} is an answer with neither a room nor an error.
 */
const describe = (answer: { room?: object; err?: string } | null, situation: Partial<JoinSituation> = {}) => {
  const { heading, subheading, roommates, offer } = describeJoining({
    isLoading: false,
    hasFailed: false,
    joinableRoom: (answer ?? undefined) as JoinableRoomAnswer | undefined,
    userState: "LOBBY",
    userId: me.id,
    groupIds: [5, 6, 8],
    isInviterFriend: false,
    isMicUndecided: false,
    ...situation,
  });
  return [heading, subheading, roommates, offer];
};

const later = "You can’t join this room. Try again later.";
const isFriend = { isInviterFriend: true };

// Some rows combine several obstacles to pin down which one wins: a failed query beats being in a
// room, and a room that has ended beats one that is full.
it.each<[string, Parameters<typeof describe>, ReturnType<typeof describe>]>([
  ["is being looked up", [null, { isLoading: true }], ["Join Room", undefined, undefined, "wait"]],
  [
    "could not be looked up",
    [{ room: room() }, { hasFailed: true, userState: "IN_ROOM" }],
    ["Can't Join Room", later, undefined, "close"],
  ],
  [
    "is wanted by somebody in a room",
    [{ room: room() }, { userState: "IN_ROOM" }],
    [
      "Can't Join Room",
      "Oops! You are already in a room. Exit the room you are in to join this room.",
      undefined,
      "close",
    ],
  ],
  [
    "has ended and was full",
    [{ room: room({ endedAt: "2024", isRoomFull: true }), err: refusal("ROOM_FULL") }, isFriend],
    [
      "Room has Ended",
      "Oh no! It looks like this room has already ended. You can message Ada and get a new room started.",
      "withTimer",
      "turnToInviter",
    ],
  ],
  [
    "has ended, and nobody knows more",
    [{ err: refusal("ROOM_ENDED") }],
    ["Room has Ended", "You can’t join this room.", "withTimer", "turnToInviter"],
  ],
  [
    "is full",
    [{ room: room(), err: refusal("ROOM_FULL") }],
    [
      "Room is Full",
      "Oh no! It looks like the room is already full. Why not send Ada a friend request so you can play together some other time?",
      "withoutTimer",
      "turnToInviter",
    ],
  ],
  [
    "is closed to the user",
    [{ room: room(), err: refusal("ROOM_LOCKED") }],
    ["Can't Join Room", later, undefined, "close"],
  ],
  ["nobody knows, without a reason", [{}], ["Can't Join Room", later, undefined, "close"]],
  [
    "the user was invited to by name",
    [{ room: room(beenHere) }],
    ["Join Room", "Ada invited you to a room", "withTimer", "join"],
  ],
  [
    "the user was invited to through groups",
    [{ room: room({ groups: { nodes: groups } }) }, { isMicUndecided: true }],
    ["Join Room", "Ada invited you to a room via Chess club, Band", "withTimer", "enableMicAndJoin"],
  ],
  [
    "the user was invited to through groups of others",
    [{ room: room({ groups: { nodes: [groups[2]] } }) }],
    ["Join Room", "Ada invited you to a room", "withTimer", "join"],
  ],
  [
    "the user has been in",
    [{ room: room({ ...beenHere, invitedBy: null }) }],
    ["Join Room", "You were previously in this room", "withTimer", "join"],
  ],
  [
    "friends may enter",
    [{ room: room({ invitedBy: null }) }],
    ["Join Room", "Room is unlocked for friends", "withTimer", "join"],
  ],
])("explains a room that %s", (_, question, answer) => {
  // The four parts are compared by position, so undefined in a row means that the card must lack
  // that part.
  expect(describe(...question)).toEqual(answer);
});
