/*
 * Edits the cached room so that an invitation shows before the server has answered, and returns a
 * function that takes the edit back. Both directions go through `editRoom`, so neither touches the
 * cache once the user is in another room. The undo reverses just its own change and keeps what has
 * happened to the room since.
 */
import { updateQuery } from "@/graphql/cacheEdits";
import {
  CurrentRoomDocument,
  RoomHistoryGroupFragmentDoc,
  type RoomHistoryFragment,
} from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { createProvisionalStay } from "../../createProvisionalStay";

type Invite = { roomId: number } & ({ userId: number } | { groupId: number });

/** Changes the cached current room, if it still is the room with this id. */
const editRoom = (roomId: number, edit: (room: RoomHistoryFragment) => void) =>
  updateQuery({
    query: CurrentRoomDocument,
    produceNewData: ({ currentUserRoom: room }) => {
      if (room?.id === roomId) edit(room as RoomHistoryFragment);
    },
  });

const inviteUser = (roomId: number, userId: number) => {
  // Remembers the status for the undo: GONE_LEFT becomes INVITED and then GONE_LEFT again. It
  // stays undefined for somebody who was not in the list, and the undo then removes the entry.
  let before: RoomHistoryFragment["users"]["nodes"][number]["status"] | undefined;
  editRoom(roomId, ({ users }) => {
    const known = users.nodes.find((user) => user.userId === userId);
    before = known?.status;
    if (known) known.status = "INVITED";
    else users.nodes.push(createProvisionalStay({ userId, status: "INVITED" }));
  });
  return () =>
    editRoom(roomId, ({ users }) => {
      // Somebody who has come in meanwhile is IN_ROOM and not INVITED, so the undo leaves them
      // alone.
      const index = users.nodes.findIndex((user) => user.userId === userId && user.status === "INVITED");
      if (index < 0) return;
      if (before) users.nodes[index]!.status = before;
      else users.nodes.splice(index, 1);
    });
};

const inviteGroup = (roomId: number, groupId: number) => {
  const { cache } = getClient();
  const id = cache.identify({ __typename: "Group", id: groupId });
  const group = cache.readFragment({ id, fragment: RoomHistoryGroupFragmentDoc });
  let isNew = false;
  editRoom(roomId, ({ groups }) => {
    // A group that is not cached can't be shown early, and one that is listed already must not be
    // added twice. In both cases the undo has nothing to remove.
    isNew = group !== null && !groups.nodes.some((each) => each.id === groupId);
    if (group && isNew) groups.nodes.push(group);
  });
  return () =>
    editRoom(roomId, ({ groups }) => {
      if (isNew) groups.nodes = groups.nodes.filter((each) => each.id !== groupId);
    });
};

/** Shows an invitation before it is sent. Returns a function that undoes this. */
export const updateCurrentRoomQuery = (invite: Invite) =>
  "userId" in invite ? inviteUser(invite.roomId, invite.userId) : inviteGroup(invite.roomId, invite.groupId);
