/*
 * Answers the phones' queries about friends and carries out what people do with them: ask, accept,
 * refuse, add by tag or link, and remove. A mutation first finds the other person and throws a
 * Refusal if the step is not allowed, then compares the rows of both sides and ends in one of a
 * few helpers that write them. Two fields carry the memory between calls: hasRefused on a person's
 * own row makes others ask before they are friends again, and requestedAt on the asker's row
 * limits requests and their announcements.
 */
import { UserUserFriendType } from "../../app/referenceData/enums.generated";
import { findByTag } from "../accounts/tags";
import { getSystemTime } from "../people/systemTime";
import { Refusal } from "../server/refusal";
import type { Friendship, FriendshipStatus, User } from "../state/model";
import type * as Api from "../schema/types.generated";
import { query, field, mutation, checkOwn, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";
import {
  endFriendship,
  findFriendship,
  getFriends,
  getListed,
  getOnlineStatus,
  isBlocked,
  makeFriends,
  setFriendship,
  setSide,
} from "./friendships";
import { findSharedGroup, showGroup } from "./groupMembers";
import { isNewcomer, rewardChallenges, rewardInviter } from "./inviteRewards";
import { findJoinableRoom } from "./joinableRooms";
import { findUser } from "./users";

const HOUR = 60 * 60_000;
/**
 * A day means the last 24 hours and not a calendar day, so limits do not start afresh at midnight.
 */
const DAY = 24 * HOUR;
const REQUESTS_A_DAY = 30;

/** Any other type would break the lists of friends, whose answers cannot contain it. */
const isRequestType = (text: string) =>
  text.startsWith("REQUEST_") && Object.hasOwn(UserUserFriendType, text);

/**
 * Unknown people, the user themselves and blocked people get the same refusal, so the answer does
 * not give away a block.
 */
const needUser = (context: Context, userId: number) => {
  const user = findUser(context, userId);
  if (!user || user === context.me || isBlocked(context, userId))
    throw new Refusal("USER_ADD_FRIEND_NOT_FOUND");
  return user;
};

/** Whether somebody is online, or was within the last hour: phones must also hear of friends who leave. */
const wasHereLately = (context: Context, userId: number) => {
  const user = findUser(context, userId);
  return (
    context.parts.presence.getStatus(userId) !== "INACTIVE" &&
    (user?.isResident || Date.parse(user?.lastSeenAt ?? "") > Date.now() - HOUR)
  );
};

/**
 * A missing row or time becomes an empty string, which parses to NaN. No comparison with NaN is
 * true, so somebody who was never asked counts as not asked today.
 */
const wasAskedToday = (row?: Friendship) => Date.parse(row?.requestedAt ?? "") > Date.now() - DAY;

/** Announces a request to the other person once a day, and no more after they have refused. */
const askToBeFriends = (context: Context, other: User, changes: Partial<Friendship>) => {
  const { parts, me } = context;
  // This must be read before the rows are written, because the last step below sets requestedAt to
  // now and would make every request look like an old one.
  const isNews = !wasAskedToday(findFriendship(context, me.id, other.id));
  // Counts people and not requests, since there is one row for each person. A row keeps
  // requestedAt when the request is taken back, so asking and withdrawing in turn does not free a
  // place.
  const askedToday = parts.store.state.friendships.filter(
    (row) => row.userId === me.id && wasAskedToday(row),
  );
  // Somebody who has asked 30 people today can still repeat a request to one of them, but cannot
  // ask a 31st.
  if (isNews && askedToday.length >= REQUESTS_A_DAY)
    throw new Refusal("USER_CREATE_FRIEND_REQUEST_TOO_MANY_REQUESTS_TODAY");
  // After a refusal only the asker's row is written. The other row stays at REQUEST_REJECTED and
  // no push goes out, while the asker sees an open request as usual.
  const mine =
    findFriendship(context, other.id, me.id)?.status === "REQUEST_REJECTED"
      ? setSide(context, me.id, other.id, { ...changes, status: "REQUEST_INITIATOR" })
      : setFriendship(context, other, ["REQUEST_INITIATOR", "REQUEST_RECEIVER"], changes, isNews);
  // The time belongs to the asker's row alone, because the limit counts rows by their userId.
  // Whoever asks wants the friendship again, so an earlier refusal of their own is cleared.
  return Object.assign(mine, { requestedAt: new Date().toISOString(), hasRefused: false });
};

/**
 * Whether the user is an invited newcomer is settled before makeFriends writes the rows, and the
 * rewards follow once the friendship stands. Without a type the rows keep the one they have, so an
 * accepted request still shows how it came about.
 */
const befriend = (context: Context, other: User, type?: string) => {
  const isInvited = type === "LINK" && isNewcomer(context, context.me);
  const mine = makeFriends(context, other, type);
  if (isInvited) rewardInviter(context, other);
  rewardChallenges(context, other);
  return mine;
};

const requestFriendship = (
  { pAboutUserId, pRequestSource, pRequestGroupId }: Api.CurrentUserCreateFriendRequestInput,
  context: Context,
) => {
  const other = needUser(context, pAboutUserId);
  // The user's own row decides whether there is anything to ask for. A row that is REMOVED or
  // REQUEST_REJECTED gets past both checks, so people can change their minds.
  const status = findFriendship(context, context.me.id, other.id)?.status;
  if (status === "FRIEND") throw new Refusal("USER_CREATE_FRIEND_REQUEST_USERS_ALREADY_FRIENDS");
  if (status === "REQUEST_INITIATOR") throw new Refusal("USER_CREATE_FRIEND_REQUEST_ALREADY_EXISTS");
  if (!isRequestType(pRequestSource)) throw new Refusal("INVALID_REQUEST");
  // The other person still wants the friendship, and was never told that the user refused or ended it.
  const theirs = findFriendship(context, other.id, context.me.id)?.status;
  // If Bo has asked Ada, or Ada has left Bo without his knowing, his row still stands for a yes
  // and her request makes them friends at once. Residents agree without having asked.
  if (theirs === "REQUEST_INITIATOR" || theirs === "REMOVED_INCOMING" || other.isResident) {
    befriend(context, other, pRequestSource);
    return;
  }
  // What is stored is the group that findSharedGroup returns, or null, and not simply the id that
  // the phone has sent.
  askToBeFriends(context, other, {
    type: pRequestSource,
    requestGroupId: findSharedGroup(context, pRequestGroupId, other.id)?.id ?? null,
  });
};

/** Undefined if the same answer was given before: a user whose phone lost the server's reply tries again. */
const findOpenRequest = (context: Context, aboutUserId: number, answered: FriendshipStatus) => {
  const other = needUser(context, aboutUserId);
  const status = findFriendship(context, context.me.id, other.id)?.status;
  // This has to come before the check below. After a first yes the row is FRIEND and no longer
  // REQUEST_RECEIVER, so a repeated yes would otherwise be refused.
  if (status === answered) return;
  if (status !== "REQUEST_RECEIVER") throw new Refusal("USER_FRIEND_REQUEST_NOT_FOUND");
  return other;
};

export const friendResolvers: Resolvers = {
  Query: {
    currentUserFriends: query((page: Page, context) => connect(getListed(context, context.me.id), page)),
    currentUserRecentlyActiveUserFriends: query((page: Page, context) =>
      connect(
        getFriends(context, context.me.id).filter(({ aboutUserId }) => wasHereLately(context, aboutUserId)),
        page,
      ),
    ),
    currentUserIsUserFriend: query(
      ({ pAboutUserId }: Api.QueryCurrentUserIsUserFriendArgs, context) =>
        findFriendship(context, context.me.id, pAboutUserId)?.status === "FRIEND",
    ),
    userUserFriendByUserIdAndAboutUserId: query(
      ({ userId, aboutUserId }: Api.QueryUserUserFriendByUserIdAndAboutUserIdArgs, context) => {
        // findFriendship takes any two ids and asks for no owner, so the id goes through checkOwn
        // before a row is read.
        checkOwn(context, userId);
        return findFriendship(context, userId, aboutUserId);
      },
    ),
    userUserFriends: query(({ condition, ...page }: Api.QueryUserUserFriendsArgs, { parts, me }) =>
      connect(
        parts.store.state.friendships.filter(
          (row) =>
            row.userId === me.id &&
            (condition?.aboutUserId == null || row.aboutUserId === condition.aboutUserId) &&
            (condition?.groupId == null || row.groupId === condition.groupId),
        ),
        page,
      ),
    ),
  },

  UserUserFriend: {
    systemTime: () => getSystemTime(),
    onlineStatus: field<Friendship>((row, context) => getOnlineStatus(context, row)),
    userProfileEditable: field<Friendship>(({ aboutUserId }, context) => findUser(context, aboutUserId)),
    group: field<Friendship>(({ groupId }, { parts }) =>
      parts.store.state.groups.find(({ id }) => id === groupId),
    ),
    requestGroup: field<Friendship>(({ requestGroupId }, context) => {
      const group = context.parts.store.state.groups.find(({ id }) => id === requestGroupId);
      return group && showGroup(context, group);
    }),
    joinableRoom: field<Friendship>(({ aboutUserId, status }, context) =>
      status === "FRIEND" ? findJoinableRoom(context, aboutUserId) : null,
    ),
  },

  Mutation: {
    currentUserCreateFriendRequest: mutation(requestFriendship),
    currentUserAcceptFriendRequest: mutation(
      ({ pAboutUserId }: Api.CurrentUserAcceptFriendRequestInput, context) => {
        // On a repeated yes there is no other, so becameFriendsAt stays as it is and no reward is
        // worked out twice.
        const other = findOpenRequest(context, pAboutUserId, "FRIEND");
        if (other) befriend(context, other);
      },
    ),
    currentUserRejectFriendRequest: mutation(
      ({ pAboutUserId }: Api.CurrentUserRejectFriendRequestInput, context) => {
        const other = findOpenRequest(context, pAboutUserId, "REQUEST_REJECTED");
        if (!other) return;
        // The other side is not told: the request simply stays open there.
        findFriendship(context, context.me.id, other.id)!.hasRefused = true;
        // The second status is the one that the other row already has, so the asker's phone gets
        // an update in which nothing has changed.
        setFriendship(context, other, ["REQUEST_REJECTED", "REQUEST_INITIATOR"]);
      },
    ),
    currentUserAddFriend: mutation(({ pAboutUserTag, pLinkKey }: Api.CurrentUserAddFriendInput, context) => {
      const { store, mayTypeTag } = context.parts;
      const { users } = store.state;
      // Runs before the tag is looked up, so wrong tags use up attempts as well. Links do not pass
      // through here.
      if (pAboutUserTag && !mayTypeTag(context.deviceId))
        throw new Refusal("USER_CREATE_FRIEND_REQUEST_TOO_MANY_REQUESTS_TODAY");
      const other = pAboutUserTag
        ? findByTag(users, pAboutUserTag)
        : users.find(({ linkKey }) => linkKey === pLinkKey);
      if (other === context.me) throw new Refusal("USER_ADD_FRIEND_CANNOT_ADD_SELF");
      if (!other || isBlocked(context, other.id)) throw new Refusal("USER_ADD_FRIEND_NOT_FOUND");
      const known = findFriendship(context, context.me.id, other.id);
      // Opening the same link twice ends here with the row as it is, so it brings no second reward
      // and no new alert.
      if (known?.status === "FRIEND") return { userUserFriend: known };
      const type = pAboutUserTag ? "TAG" : "LINK";
      // A removed friend still has the user's tag or link, but can only ask with it.
      const isRefused = findFriendship(context, other.id, context.me.id)?.hasRefused;
      // A tag or link needs no consent the first time: without a row isRefused is undefined and
      // both are friends at once. If Bo has removed Ada, his row makes her ask, while he can still
      // add her directly.
      return {
        userUserFriend: isRefused ? askToBeFriends(context, other, { type }) : befriend(context, other, type),
      };
    }),
    currentUserRemoveFriendship: mutation(
      ({ pAboutUserId }: Api.CurrentUserRemoveFriendshipInput, context) => {
        const other = findUser(context, pAboutUserId);
        // Unlike needUser this does not ask for a block, so a block by itself is no reason to
        // refuse the removal.
        if (!other || !findFriendship(context, context.me.id, other.id))
          throw new Refusal("USER_FRIEND_NOT_FOUND");
        endFriendship(context, other);
      },
    ),
    currentUserUpdateUserUserFriend: mutation(
      (
        { pAboutUserId, pIsAcknowledged, pIsNewFriend }: Api.CurrentUserUpdateUserUserFriendInput,
        context,
      ) => {
        // Changes the user's own row in place. The other side keeps its row and hears nothing of
        // it.
        const row = findFriendship(context, context.me.id, pAboutUserId);
        if (!row) throw new Refusal("USER_FRIEND_NOT_FOUND");
        // Only UNACKNOWLEDGED can turn into FRIEND here, so an open request cannot be accepted by
        // this way round.
        if (pIsAcknowledged && row.status === "UNACKNOWLEDGED") row.status = "FRIEND";
        if (pIsNewFriend != null) row.isNewFriend = pIsNewFriend;
        return { userUserFriend: row };
      },
    ),
    currentUserUpdateFriendBoost: mutation(({ pEnabled }: Api.CurrentUserUpdateFriendBoostInput, { me }) => {
      me.friendBoost = pEnabled ? "ON" : "OFF";
    }),
    currentUserStartInvite3FriendsChallenge: mutation((_input, { me }) => {
      // A start that is already set stays, so calling this again does not lengthen the challenge.
      me.invite3FriendsChallengeStartedAt ??= new Date().toISOString();
    }),
  },
};
