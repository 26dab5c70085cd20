/*
 * Sets the wish to open the invitations, replays a list of room actions through the ducks and
 * checks whether the wish is still there. Each row holds the end of the test's name, the expected
 * value of the atom and the actions in the order of their dispatch.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { store as atoms } from "@/atoms/atomStore";
import type { PlainAction } from "@/store/liveStore";
import { roomDucks } from "./roomDucks";

const withFriends = { type: "room/createRoomAndInvite", source: "CREATE_ROOM_ROOMS_TAB_FRIEND" };
const solo = { type: "room/createRoomAndInvite", source: "CREATE_ROOM_ROOMS_TAB_SOLO" };
const join = { type: "room/joinRoom", source: "FRIENDS_ROW" };

it.each<[what: string, remains: boolean, ...actions: PlainAction[]]>([
  ["stays while the room with friends starts", true, { ...withFriends, status: "STARTED" }],
  ["goes when that room does not start", false, { ...withFriends, status: "ERROR" }],
  [
    "stays when only the room before did not start",
    true,
    { ...withFriends, status: "STARTED", sagaUuid: "second" },
    { ...withFriends, status: "ERROR", sagaUuid: "first" },
  ],
  ["goes when the user starts another room", false, { ...solo, status: "STARTED" }],
  ["goes when the user joins another room", false, { ...join, status: "STARTED" }],
  ["stays when another room did not start", true, { ...solo, status: "ERROR" }],
])("the wish to invite friends %s", (_, remains, ...actions) => {
  const { store } = runDucks(roomDucks);
  atoms.set(openInviteScreenAtRoomStartAtom, true);
  // In the row with two uuids, "second" is the latest start, so the later ERROR of "first" is
  // ignored and the atom stays true.
  for (const action of actions) store.dispatch(action);
  expect(atoms.get(openInviteScreenAtRoomStartAtom)).toBe(remains);
});
