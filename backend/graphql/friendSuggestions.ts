/** People whom the user may know: from a room, or through friends. A suggestion's id is that of the person. */
import { hasBeenInside } from "../rooms/rooms";
import { Refusal } from "../server/refusal";
import type { SuggestionMark, User } from "../state/model";
import type * as Api from "../schema/types.generated";
import { connect, type Page } from "./connections";
import { query, mutation, field, type Context, type Resolvers } from "./context";
import { findFriendship, getFriends, isBlocked } from "./friendships";
import { findGame } from "./gameLists";
import { findUser } from "./users";

/**
 * Applied before paging, so `totalCount` never exceeds it.
 */
const MOST = 10;

type Suggestion = {
  id: number;
  user: User;
  topReason: "ROOM" | "FRIEND_OF_FRIEND";
  sharedFriendIds: number[];
  lastPlayedGameId: number | null;
};

const findMark = ({ parts, me }: Context, aboutUserId: number) =>
  parts.store.state.suggestionMarks.find((row) => row.userId === me.id && row.aboutUserId === aboutUserId);

/**
 * Creates the row at the first mark and afterwards changes only the given fields. Empty `changes`
 * just make sure that a row exists, with `lastViewedAt` still null. Saving is left to `mutation`,
 * which reports the change once this has run.
 */
const mark = (context: Context, aboutUserId: number, changes: Partial<SuggestionMark>) => {
  const { parts, me } = context;
  if (!findUser(context, aboutUserId)) throw new Refusal("USER_FRIEND_SUGGESTION_NOT_FOUND");
  const known = findMark(context, aboutUserId);
  if (known) Object.assign(known, changes);
  else
    parts.store.state.suggestionMarks.push({
      userId: me.id,
      aboutUserId,
      lastViewedAt: null,
      isDismissed: false,
      ...changes,
    });
};

/**
 * The ids of people who were in a room with the user, with the game of the latest room. Not after a match: the app asks
 * both whether they want to become friends.
 */
const findRoommates = ({ parts: { rooms, store }, me }: Context) => {
  // A stay alone is not enough: the user must really have been inside, as must the others below.
  const wasThere = (roomId: number) =>
    rooms.getStays(roomId).some((stay) => stay.userId === me.id && hasBeenInside(stay));
  // A later entry of a `Map` replaces an earlier one with the same key, so the game of the last
  // room in the list wins: after a room with game 3 and one with game 5, the person has 5. The
  // user is among the keys too, and `suggest` takes them out.
  return new Map(
    store.state.rooms
      .filter(({ id, type }) => type !== "MATCHING" && wasThere(id))
      .flatMap(({ id, gameId }) =>
        rooms
          .getStays(id)
          .filter(hasBeenInside)
          .map(({ userId }) => [userId, gameId] as const),
      ),
  );
};

/**
 * Gathers candidates from rooms and from friends' friends, drops those who must not be suggested,
 * and only then cuts the list. Reasons are filtered before the cut, so that unwanted ones do not
 * use up places.
 */
const suggest = (context: Context, reasons: readonly string[]): Suggestion[] => {
  const { me } = context;
  const roommates = findRoommates(context);
  const friendIds = getFriends(context, me.id).map(({ aboutUserId }) => aboutUserId);
  const friendsOf = new Map(
    friendIds.map((id) => [id, new Set(getFriends(context, id).map((row) => row.aboutUserId))]),
  );
  // A `Set` keeps the place where an id first came in, so roommates stay ahead of friends' friends
  // when the list is cut. It may still hold the user and present friends, who are dropped below.
  const candidates = new Set([...roommates.keys(), ...[...friendsOf.values()].flatMap((ids) => [...ids])]);

  return [...candidates]
    .flatMap((id): Suggestion | [] => {
      const user = findUser(context, id);
      const status = findFriendship(context, me.id, id)?.status;
      if (!user?.displayName || user === me || isBlocked(context, id)) return [];
      // Any friendship row rules a person out, whatever its status, except a removed one: former
      // friends may be suggested again, unless dismissed.
      if ((status && status !== "REMOVED") || findMark(context, id)?.isDismissed) return [];
      const sharedFriendIds = friendIds.filter((friendId) => friendsOf.get(friendId)?.has(id));
      // Someone known both ways counts as `ROOM`, and the filter below sees only that reason. The
      // shared friends are listed all the same.
      const topReason = roommates.has(id) ? "ROOM" : "FRIEND_OF_FRIEND";
      return { id, user, topReason, sharedFriendIds, lastPlayedGameId: roommates.get(id) ?? null };
    })
    .filter(({ topReason }) => reasons.includes(topReason))
    .slice(0, MOST);
};

/**
 * Suggestions are worked out anew for each query and not stored; only the marks are. So
 * `lastViewedAt` is looked up by the person's id, and the mutations take that same id.
 */
export const friendSuggestionResolvers: Resolvers = {
  Query: {
    currentUserFriendSuggestions: query(
      ({ pAcceptedReasons, ...page }: Api.QueryCurrentUserFriendSuggestionsArgs, context) =>
        connect(suggest(context, pAcceptedReasons ?? ["ROOM", "FRIEND_OF_FRIEND"]), page),
    ),
  },

  UserUserFriendSuggestion: {
    aboutUser: field<Suggestion>(({ user }) => user),
    lastViewedAt: field<Suggestion>(({ id }, context) => findMark(context, id)?.lastViewedAt),
    lastPlayedGame: field<Suggestion>(
      ({ lastPlayedGameId }, context) => lastPlayedGameId && findGame(context, lastPlayedGameId),
    ),
    sharedFriends: field<Suggestion>(({ sharedFriendIds }, context, page: Page) =>
      connect(
        sharedFriendIds.flatMap((id) => findUser(context, id) ?? []),
        page,
      ),
    ),
  },

  Mutation: {
    currentUserDismissFriendSuggestion: mutation(
      ({ pFriendSuggestionId }: Api.CurrentUserDismissFriendSuggestionInput, context) =>
        mark(context, pFriendSuggestionId, { isDismissed: true }),
    ),
    currentUserViewedFriendSuggestion: mutation(
      ({ pFriendSuggestionId }: Api.CurrentUserViewedFriendSuggestionInput, context) =>
        mark(context, pFriendSuggestionId, { lastViewedAt: new Date().toISOString() }),
    ),
    currentUserViewedFriendSuggestionProfile: mutation(
      ({ pFriendSuggestionId }: Api.CurrentUserViewedFriendSuggestionProfileInput, context) =>
        mark(context, pFriendSuggestionId, {}),
    ),
  },
};
