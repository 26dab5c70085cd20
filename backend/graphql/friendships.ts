/** A friendship has two rows, one for each side. */
import type { PushAction } from "../../app/push/intake/pushPayloads";
import { isBlockedBetween } from "../people/blocks";
import { getSystemTime } from "../people/systemTime";
import { firstValues } from "../state/firstValues";
import type { Friendship, FriendshipStatus, User } from "../state/model";
import { t, type Speech } from "../speech/tr";
import type { Context } from "./context";

export const findFriendship = ({ parts }: Context, userId: number, aboutUserId: number) =>
  parts.store.state.friendships.find((row) => row.userId === userId && row.aboutUserId === aboutUserId);

/** The people in the user's list of friends: friends, and requests that wait for an answer. */
const LISTED: FriendshipStatus[] = ["FRIEND", "REMOVED_INCOMING", "REQUEST_RECEIVER", "UNACKNOWLEDGED"];

export const getListed = ({ parts }: Context, userId: number) =>
  parts.store.state.friendships.filter((row) => row.userId === userId && LISTED.includes(row.status));

export const getListedBy = ({ parts }: Context, aboutUserId: number) =>
  parts.store.state.friendships.filter(
    (row) => row.aboutUserId === aboutUserId && LISTED.includes(row.status),
  );

export const getFriends = (context: Context, userId: number) =>
  context.parts.store.state.friendships.filter((row) => row.userId === userId && row.status === "FRIEND");

export const isBlocked = ({ parts, me }: Context, userId: number) =>
  isBlockedBetween(parts.store, me.id, userId);

/** The online status is visible to friends, and to people who were asked to become friends. */
const THERE_FOR: (FriendshipStatus | undefined)[] = ["FRIEND", "REQUEST_INITIATOR"];

export const getOnlineStatus = (
  context: Context,
  { userId, aboutUserId }: Pick<Friendship, "userId" | "aboutUserId">,
) =>
  THERE_FOR.includes(findFriendship(context, aboutUserId, userId)?.status)
    ? context.parts.presence.getStatus(aboutUserId)
    : "INACTIVE";

export const setSide = (
  context: Context,
  userId: number,
  aboutUserId: number,
  changes: Partial<Friendship> & Pick<Friendship, "status">,
): Friendship => {
  const { store } = context.parts;
  const known = findFriendship(context, userId, aboutUserId);
  const latestInteractionAt = new Date().toISOString();
  if (known) return Object.assign(known, { latestInteractionAt, ...changes });
  const row: Friendship = {
    ...firstValues.friendships(),
    id: store.newId(),
    userId,
    aboutUserId,
    latestInteractionAt,
    ...changes,
  };
  store.state.friendships.push(row);
  return row;
};

const headlines: Partial<Record<FriendshipStatus, Speech>> = {
  FRIEND: t("is your friend now 🎉"),
  REQUEST_RECEIVER: t("wants to be your friend"),
};

/** Tells the other phone at once. Later changes of a friend's status are told by `friendNews.ts`. */
const tellAbout = (context: Context, userId: number, row: Friendship, isNews = true) => {
  const { parts, me } = context;
  const news: PushAction = {
    pushActionName: "PUSH_FRIEND_UPDATED",
    payload: {
      userId: me.id,
      userStatus: getOnlineStatus(context, row),
      friendshipStatus: row.status,
      statusAt: getSystemTime(),
      joinableRoom: null,
      groupId: row.groupId,
    },
  };
  const body = isNews && headlines[row.status];
  if (!body) parts.pushes.toUser(userId, [news]);
  else {
    const collapseKey = `FRIENDSHIP:userId=${me.id}`;
    const announcement = { title: me.displayName ?? "", body, from: me, collapseKey };
    parts.pushes.announce(userId, { setting: "notificationNewFriend", ...announcement }, [news]);
  }
};

export const setFriendship = (
  context: Context,
  other: User,
  [myStatus, otherStatus]: [FriendshipStatus, FriendshipStatus],
  changes: Partial<Friendship> = {},
  isNews?: boolean,
): Friendship => {
  const { me } = context;
  const mine = setSide(context, me.id, other.id, { ...changes, status: myStatus });
  const theirs = setSide(context, other.id, me.id, { ...changes, status: otherStatus });
  tellAbout(context, other.id, theirs, isNews);
  return mine;
};

const afterEnd: Partial<Record<FriendshipStatus, FriendshipStatus>> = {
  FRIEND: "REMOVED_INCOMING",
  UNACKNOWLEDGED: "REMOVED_INCOMING",
  REQUEST_RECEIVER: "REMOVED",
};

/** The other side is not told: they go on seeing the user as a friend, or their request as open. */
export const endFriendship = (context: Context, other: User) => {
  const mine = findFriendship(context, context.me.id, other.id);
  const theirs = findFriendship(context, other.id, context.me.id)?.status;
  if (!mine || !theirs) return;
  // Taking back one's own request is no refusal.
  mine.hasRefused ||= mine.status !== "REQUEST_INITIATOR";
  const changes = mine.status === "FRIEND" ? { endedAt: new Date().toISOString() } : {};
  setFriendship(context, other, ["REMOVED", afterEnd[theirs] ?? theirs], changes);
};

/** After somebody has deleted their account, friends must no longer see them online. */
export const tellOfGone = (context: Context, lostBy: readonly Friendship[]) => {
  for (const row of lostBy) tellAbout(context, row.userId, { ...row, status: "REMOVED" });
};

export const makeFriends = (context: Context, other: User, type?: string): Friendship => {
  const becameFriendsAt = new Date().toISOString();
  const changes = { becameFriendsAt, isNewFriend: true, hasRefused: false, ...(type && { type }) };
  // No news for somebody who was never told that the friendship had ended.
  const isNews = findFriendship(context, other.id, context.me.id)?.status !== "REMOVED_INCOMING";
  return setFriendship(context, other, ["FRIEND", "FRIEND"], changes, isNews);
};
