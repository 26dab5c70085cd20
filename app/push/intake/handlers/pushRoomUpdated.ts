/*
 * Brings the room that a push describes into the Apollo cache and into the lists that show it.
 * Roommates get a profile first, because a list with a missing one cannot be read. Then the push
 * is merged with the cached room, and the result goes to the user's history and to the friends
 * whose room can be joined. Only the profiles are asked of the server, and nothing waits for them.
 */
import { select } from "redux-saga/effects";
import { createProvisionalStay } from "@/flows/core/room/createProvisionalStay";
import { updateQuery } from "@/graphql/cacheEdits";
import {
  JoinableRoomsDocument,
  ProfilesDocument,
  RoomHistoryFragmentDoc,
  RoomHistoryListDocument,
  RoomHistoryUserProfileEditableFragmentDoc,
  type RoomHistoryFragment,
} from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PushPayloads } from "../pushPayloads";

type RoomUpdate = PushPayloads["PUSH_ROOM_UPDATED"];
type Roommate = RoomUpdate["roommates"][number];
type RoomUser = RoomHistoryFragment["users"]["nodes"][number];

const identifyRoom = (id: number) => getClient().cache.identify({ __typename: "Room", id });

/**
 * The cache returns a list of rooms only if it has a profile of everybody in it. Strangers get an empty profile until
 * the server has sent theirs.
 */
const meetStrangers = (roommates: Roommate[]) => {
  const { cache } = getClient();
  const strangers = roommates.flatMap(({ userId }) => {
    const profile = { __typename: "UserProfileEditable" as const, userId };
    const record = { id: cache.identify(profile), fragment: RoomHistoryUserProfileEditableFragmentDoc };
    // `readFragment` gives null if the record or one of its fields is missing, so only complete
    // profiles count as known.
    if (cache.readFragment(record)) return [];
    cache.writeFragment({ ...record, data: { ...profile, displayName: null, avatar: null } });
    return userId;
  });
  if (strangers.length === 0) return;
  // The answer reaches the lists through the cached profiles. If it fails, the empty ones stay.
  getClient()
    .query({ query: ProfilesDocument, variables: { ids: strangers }, fetchPolicy: "network-only" })
    .catch(() => undefined);
};

/**
 * Merges by user id and keeps the known order, with newcomers at the end. Someone the push does
 * not mention keeps their status. A duration of 0 or none does not erase a known one: 120 in the
 * cache and 0 in the push leave 120.
 */
const updateUsers = (known: RoomUser[], roommates: Roommate[]): RoomUser[] => {
  const users = known.map((user) => {
    const { status, duration } = roommates.find(({ userId }) => userId === user.user?.id) ?? user;
    return { ...user, status, duration: duration || user.duration };
  });
  const newcomers = roommates.filter(({ userId }) => !known.some(({ user }) => user?.id === userId));
  return [...users, ...newcomers.map(createProvisionalStay)];
};

/**
 * The groups of the push replace the cached ones instead of being merged. The defaults turn
 * left-out fields into null, since the fragment needs a value for each.
 */
const groupsFromPayload = ({ groups }: RoomUpdate): RoomHistoryFragment["groups"] => ({
  __typename: "GroupsConnection",
  nodes: groups.map(({ groupId: id, name = null, emoji = null, appId = null, userCount = null }) => ({
    __typename: "Group",
    id,
    name,
    emoji,
    appId,
    userCount,
  })),
});

/**
 * Null if the room is unknown or lacks a field of the fragment. `fragmentName` picks the one to
 * read when the document holds several.
 */
const readRoomFromCache = (id: number): RoomHistoryFragment | null =>
  getClient().readFragment({
    id: identifyRoom(id),
    fragment: RoomHistoryFragmentDoc,
    fragmentName: "RoomHistory",
  });

/**
 * The base for a room that the cache cannot supply. Its `createdAt` is the phone's time at the
 * arrival of the push.
 */
const createOptimisticRoom = (id: number): RoomHistoryFragment => ({
  __typename: "Room",
  id,
  createdAt: new Date().toISOString(),
  endedAt: null,
  isRoomFull: false,
  invitedBy: null,
  users: { __typename: "RoomUserStatusesConnection", nodes: [] },
  groups: { __typename: "GroupsConnection", nodes: [] },
});

const updateRoom = (payload: RoomUpdate): RoomHistoryFragment => {
  const known = readRoomFromCache(payload.roomId) ?? createOptimisticRoom(payload.roomId);
  // The end time comes from the push alone, so a push without one marks the room as still running.
  const room = {
    ...known,
    endedAt: payload.endedAt ?? null,
    users: { ...known.users, nodes: updateUsers(known.users.nodes, payload.roommates) },
    groups: groupsFromPayload(payload),
  };
  // Lists refer to this one record, so those that already contain the room show the change without
  // being edited.
  getClient().writeFragment({
    id: identifyRoom(room.id),
    fragment: RoomHistoryFragmentDoc,
    fragmentName: "RoomHistory",
    data: room,
  });
  return room;
};

const addToHistory = (room: RoomHistoryFragment) =>
  updateQuery({
    query: RoomHistoryListDocument,
    produceNewData: ({ currentUserRoomHistory: history }) => {
      // A room that is listed already was updated through its record and keeps its place; a new
      // one goes to the top.
      if (history && !history.nodes.some(({ id }) => id === room.id)) history.nodes.unshift(room);
    },
  });

/** Offers the room at the friends who are in it, and removes it from all others. */
const updateJoinableRooms = (room: RoomHistoryFragment, leadingIn: Set<number>) =>
  updateQuery({
    query: JoinableRoomsDocument,
    produceNewData: ({ currentUserRecentlyActiveUserFriends: friends }) => {
      // Say the push is about room 7: a friend in it gets the room, one who still points to room 7
      // but has left loses it, and one who points to room 9 is not touched.
      for (const friend of friends?.nodes ?? []) {
        if (leadingIn.has(friend.aboutUserId)) friend.joinableRoom = room;
        else if (friend.joinableRoom?.id === room.id) friend.joinableRoom = null;
      }
    },
  });

/** A room of the user, a group or a friend has begun, changed or ended. */
export function* pushRoomUpdated(payload: RoomUpdate): Saga {
  const { roommates, groups, endedAt, lockStatus } = payload;
  const { appUser }: State = yield select();
  const ownGroups = useFriendsAndGroupsQuery.read({}).groups;
  // Being listed as a roommate is enough, whatever the status, and so is one shared group.
  const concernsUser =
    roommates.some(({ userId }) => userId === appUser.id) ||
    groups.some(({ groupId }) => ownGroups.some(({ id }) => id === groupId));

  meetStrangers(roommates);
  const room = updateRoom(payload);
  if (concernsUser) addToHistory(room);

  // A locked room is offered only if it concerns the user. For a closed or ended room the set
  // stays empty, which removes the room from every friend who still points to it.
  const isOpen = !endedAt && (lockStatus !== "LOCKED" || concernsUser);
  const inRoom = isOpen ? roommates.filter(({ status }) => status === "IN_ROOM") : [];
  updateJoinableRooms(room, new Set(inRoom.map(({ userId }) => userId)));
}
