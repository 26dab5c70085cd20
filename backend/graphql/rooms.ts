/** Creating, finding and joining rooms. The room server does what happens inside. */
import { getDuration, getShownStatus } from "../rooms/rooms";
import { Refusal } from "../server/refusal";
import type { Room, RoomUserStatus } from "../state/model";
import type * as Api from "../schema/types.generated";
import { query, field, mutation, checkOwn, report, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";
import { chooseDialogAfterRoom } from "./dialogAfterRoom";
import { getOfferedGames } from "./gameLists";
import { needOpenGroup, showGroup } from "./groupMembers";
import { hasStay, lookForRoom, mayEnter } from "./joinableRooms";
import {
  PROTOCOLS,
  checkCanRing,
  checkIsAwaited,
  findRingingRoom,
  getRoomLink,
  isExpected,
  needReachable,
  ring,
} from "./ringing";
import { inviteGroup, inviteUser, roomInvitations } from "./roomInvitations";
import { findUser } from "./users";

/**
 * Turns the obstacle found by lookForRoom into the refusal that the phone gets when it joins.
 * ENDED also stands in when there is no room at all, as currentUserJoinRoom falls back to it.
 */
const joinRefusals = {
  ENDED: "USER_JOIN_ROOM_ROOM_ENDED",
  FULL: "USER_JOIN_ROOM_ROOM_IS_FULL",
  LOCKED: "USER_JOIN_ROOM_ROOM_IS_LOCKED",
};

/**
 * Works in two halves: first everything that can refuse the request, then the creation and the
 * invitations. A new check belongs in the first half, before the room exists.
 */
const createRoomAndInvite = (
  { pInviteUserIds, pInviteGroupIds, pInitialGameId }: Api.CurrentUserCreateRoomAndInviteInput,
  context: Context,
) => {
  const { parts, me } = context;
  checkIsAwaited(context);
  const game = getOfferedGames(context).find(({ id }) => id === pInitialGameId);
  // A null game id is allowed and creates a room without a game. An id that is given but not among
  // the offered games is refused rather than dropped, so the caller never lands in a room without
  // the game asked for.
  if (pInitialGameId != null && !game) throw new Refusal("SELECT_GAME_NO_AVAILABLE_VERSION_FOUND");
  // A missing or null list counts as empty, so a room can be created without inviting anybody.
  const invited = (pInviteUserIds ?? []).map((userId) => needReachable(context, userId));
  const groups = (pInviteGroupIds ?? []).map((id) => needOpenGroup(context, id, "USER_NOT_IN_GROUP"));
  // All checks are done, so that a refusal never leaves a half-made room behind.
  const room = parts.rooms.create(me.id, {
    gameId: game?.id ?? null,
    gameVersionId: game?.gameVersionId ?? null,
  });
  for (const group of groups) inviteGroup(context, room, group);
  for (const other of invited) inviteUser(context, room, other);
};

/**
 * Shared by three fields of RoomUserStatus: the stay stores only a user id, and the same User
 * object serves as the user and as both of its profiles.
 */
const stayUser = field<RoomUserStatus>(({ userId }, context) => findUser(context, userId));

export const roomResolvers: Resolvers = {
  Query: {
    currentUserRoom: query((_args, { parts, me }) => parts.rooms.getCurrent(me.id)),
    currentUserRoomSocketUrl: query((_args, { parts, me }) => {
      // Somebody who is in no room gets null instead of an address. The address is made for this
      // room and this user together.
      const room = parts.rooms.getCurrent(me.id);
      return room ? parts.rooms.createSocketUrl(room.id, me.id) : null;
    }),
    // Phones on the same machine find each other without such servers.
    currentUserRoomIceServers: () => [],
    currentUserRoommates: query(
      ({ condition, ...page }: Api.QueryCurrentUserRoommatesArgs, { parts, me }) => {
        // Without a current room the list of stays is empty, so the answer is an empty page and
        // not an error. The caller's own stay is left out, and a condition without a userId
        // filters nothing further.
        const room = parts.rooms.getCurrent(me.id);
        const others = (room ? parts.rooms.getStays(room.id) : []).filter(
          (stay) =>
            stay.userId !== me.id &&
            isExpected(stay) &&
            (condition?.userId == null || stay.userId === condition.userId),
        );
        return connect(others, page);
      },
    ),
    currentUserJoinableRoom: query((target: Api.QueryCurrentUserJoinableRoomArgs, context) => {
      // The room and the obstacle can come together, so a phone may show a room that it can't
      // join. With the obstacle FULL, err ends in USER_JOINABLE_ROOM_ROOM_FULL]; without an
      // obstacle, the empty value passes through unchanged.
      const { room, obstacle } = lookForRoom(context, target);
      return { room, err: obstacle && `[halvo][USER_JOINABLE_ROOM_ROOM_${obstacle}]` };
    }),
    currentUserShowDialogAfterRoom: query(
      ({ pRoomId }: Api.QueryCurrentUserShowDialogAfterRoomArgs, context) => {
        const room = context.parts.rooms.find(pRoomId);
        // An unknown room and a room in which the caller has no stay both give a null dialog type,
        // so the choice is made only for people who took part.
        return { oDialogType: room && hasStay(context, room) ? chooseDialogAfterRoom(context, room) : null };
      },
    ),
    currentUserRoomHistory: query((page: Page, context) => {
      const { rooms, store } = context.parts;
      const own = store.state.rooms.filter((room) => hasStay(context, room) && !rooms.isUnopened(room));
      // reverse() works in place. It leaves the stored order alone because filter has already made
      // a new array; without that step each query would turn the store's rooms round. The room
      // stored last comes first.
      return connect(own.reverse(), page);
    }),
    currentUserRoomDetails: query(({ pRoomId }: Api.QueryCurrentUserRoomDetailsArgs, context) => {
      const room = context.parts.rooms.find(pRoomId);
      // An unknown room and one that the caller may not enter give the same null, so the answer
      // doesn't reveal which of the two it was.
      return room && mayEnter(context, room) ? room : null;
    }),
  },

  Room: {
    endedAt: field<Room>((room, { parts, me }) => parts.rooms.getEnd(room, me.id)),
    isRoomFull: field<Room>(({ id }, { parts }) => parts.rooms.isFull(id)),
    enteringRoomInfo: field<Room>((room) => ({ ...room, ...PROTOCOLS })),
    // Only for people inside, because the link opens even a locked room.
    shareLink: field<Room>((room, context) =>
      context.parts.rooms.getCurrent(context.me.id) === room ? getRoomLink(context, room) : null,
    ),
    invitedBy: field<Room>((room, context) => {
      // Falls back to the creator when the caller has no stay or the stay names no inviter. In a
      // room created by user 1, user 2 without a recorded inviter gets user 1, while user 1 gets
      // null.
      const stay = context.parts.rooms.getStays(room.id).find(({ userId }) => userId === context.me.id);
      const inviterId = stay?.invitedByUserId ?? room.createdByUserId;
      // Nobody has invited the one who created the room.
      return inviterId === context.me.id ? null : findUser(context, inviterId);
    }),
    users: field<Room>(({ id }, { parts, me }, page) => connect(parts.rooms.getSeenStays(id, me.id), page)),
    groups: field<Room>(({ invitedGroupIds }, context, page) => {
      // The groups come in the order of the store, not in the order of their invitation. An
      // invited id that no longer has a group is left out.
      const groups = context.parts.store.state.groups.filter(({ id }) => invitedGroupIds.includes(id));
      return connect(
        groups.map((group) => showGroup(context, group)),
        page,
      );
    }),
  },

  RoomUserStatus: {
    status: field<RoomUserStatus>(getShownStatus),
    duration: field<RoomUserStatus>((stay) => getDuration(stay)),
    user: stayUser,
    userProfileEditable: stayUser,
    userProfileReadonly: stayUser,
  },

  Mutation: {
    currentUserCreateRoomAndInvite: mutation(createRoomAndInvite),
    currentUserCreateRoomAndRing: mutation(
      async ({ pAboutUserId, pGroupId }: Api.CurrentUserCreateRoomAndRingInput, context) => {
        checkIsAwaited(context);
        const other = needReachable(context, pAboutUserId, pGroupId);
        // Has to come before a room is created, or two people calling each other would end up in
        // two rooms. For the repeated ring, a copy of the context takes the other person as "me",
        // so the ring goes out in the name of the first caller while this request's own context
        // stays as it was.
        const theirRoom = findRingingRoom(context, other);
        if (theirRoom) {
          // The two call each other: the first call counts, and rings again in case the phone has missed it.
          await ring({ ...context, me: other }, theirRoom, context.me, pGroupId);
          // Thrown only after the ring has been awaited: this request is refused, yet the other
          // call has been repeated. No second room is made.
          throw new Refusal("USER_CREATE_ROOM_BOTH_USERS_STARTED_SAME_TIME");
        }
        // Checked before the room is created in the next statement, so a refusal here leaves no
        // empty room.
        checkCanRing(context, other, "USER_CREATE_ROOM");
        await ring(context, context.parts.rooms.create(context.me.id), other, pGroupId);
      },
    ),
    currentUserJoinRoom: mutation((input: Api.CurrentUserJoinRoomInput, context) => {
      const { room, obstacle } = lookForRoom(context, input);
      // Gets the room that was found, which may be missing, and runs before the obstacle is looked
      // at. A refusal from here therefore takes precedence over a full or locked room.
      checkIsAwaited(context, room);
      // No room and no obstacle reads as ENDED. Past this line the room is certain to exist, which
      // the call of enter relies on.
      if (!room || obstacle) throw new Refusal(joinRefusals[obstacle ?? "ENDED"]);
      context.parts.rooms.enter(room.id, context.me.id, { source: input.pSource ?? null });
    }),
    currentUserUpdateUserLeaveRoom: mutation(
      ({ pRoomId }: Api.CurrentUserUpdateUserLeaveRoomInput, { parts, me, askedAt }) => {
        // The room is the one named by the phone, not the one from getCurrent, and the time of the
        // request goes along with it.
        parts.rooms.sayGoodbye(pRoomId, me.id, askedAt);
      },
    ),
    ...roomInvitations,
    // Kept as log records, by which the makers of the app see how a call went.
    createRoomUserEvent: report(({ roomUserEvent }: Api.CreateRoomUserEventInput, context) => {
      // Comes before the record is added, so nobody can log an event under another user's id.
      checkOwn(context, roomUserEvent.userId);
      context.parts.logRecords.add({ action: "ROOM_USER_EVENT", ...roomUserEvent }, context.me.id);
    }),
    createRoomConnectionUserEvent: report(
      ({ roomConnectionUserEvent: event }: Api.CreateRoomConnectionUserEventInput, context) => {
        checkOwn(context, event.userId);
        context.parts.logRecords.add({ action: "ROOM_CONNECTION_USER_EVENT", ...event }, context.me.id);
      },
    ),
  },
};
