/**
 * Finding somebody to play with: people who look for the same game in the same language meet in a room of their own.
 */
import { gemAmounts } from "../../app/referenceData/gemAmounts";
import { pay } from "../people/purse";
import type { Parts } from "../parts";
import { Refusal } from "../server/refusal";
import type { Game, MatchSearch, Room, User } from "../state/model";
import type * as Api from "../schema/types.generated";
import { mutation, type Context, type Resolvers } from "./context";
import { isBlocked } from "./friendships";
import { findGame } from "./gameLists";
import { announceRoom } from "./ringing";
import { findUser } from "./users";

const prices: Record<string, number | undefined> = gemAmounts.matchingCosts;
/** An app that lost its connection is back within this time, in milliseconds. Otherwise it has been closed. */
const TIME_TO_RETURN = 30_000;
/** The number of latest waits from which the next one is estimated. */
const REMEMBERED_WAITS = 20;
const ESTIMATE_STEP = 10;

const secondsBetween = (start: string, end: string) => (Date.parse(end) - Date.parse(start)) / 1000;

const forget = ({ store }: Pick<Parts, "store">, gone: MatchSearch) => {
  store.state.matchSearches = store.state.matchSearches.filter((search) => search !== gone);
  store.changed();
};

export const stopSearching = (parts: Pick<Parts, "store">, userId: number) => {
  const search = parts.store.state.matchSearches.find((row) => row.userId === userId && !row.matchedAt);
  if (search) forget(parts, search);
};

/** The seconds that half of the latest waits took at most, then nearly all of them, then the end of the search. */
const estimateWaits = ({ store, controls }: Parts): number[] => {
  const waits = store.state.matchSearches
    .flatMap(({ startedAt, matchedAt }) => (matchedAt ? secondsBetween(startedAt, matchedAt) : []))
    .slice(-REMEMBERED_WAITS)
    .toSorted((a, b) => a - b);
  const end = controls.settings.matchingEndsAfter;
  const shares = waits.length ? [0.5, 0.9].map((share) => waits[Math.floor(share * waits.length)]!) : [];
  const usual = shares.map((wait) => ESTIMATE_STEP * Math.ceil(wait / ESTIMATE_STEP));
  return [...new Set([...usual.filter((wait) => wait > 0 && wait < end), end])];
};

const isForTwo = (context: Context, gameId: number | null): gameId is number => {
  const game = gameId === null ? undefined : findGame(context, gameId);
  return !!game && game.multiplayerMinPlayers <= 2 && game.multiplayerMaxPlayers >= 2;
};

/** Leaves a room from before a restart of the app, in which the user's place is still kept for a while. */
const leaveAbandonedRoom = ({ parts, me }: Context) => {
  const room = parts.rooms.getCurrent(me.id);
  const stay = room && parts.rooms.getStays(room.id).find(({ userId }) => userId === me.id);
  if (stay && Date.parse(stay.joinedAt ?? "") < parts.presence.getAppStart(me.id))
    parts.rooms.leave(stay.roomId, me.id);
};

const startSearching = ({ pGameIds }: Api.CurrentUserQueueLiveMatchingInput, context: Context) => {
  const { parts, me } = context;
  const { store } = parts;
  leaveAbandonedRoom(context);
  if (parts.rooms.getCurrent(me.id)) throw new Refusal("QUEUE_MATCHING_REJECTED_BECAUSE_IN_ROOM");
  const gameIds = (pGameIds ?? []).filter((gameId) => isForTwo(context, gameId));
  if (!gameIds.length) throw new Refusal("QUEUE_MATCHING_NO_GAME", { text: "Choose a game for two" });
  stopSearching(parts, me.id);
  const startedAt = new Date().toISOString();
  store.state.matchSearches.push({ userId: me.id, gameIds, startedAt, matchedAt: null });
  const id = store.newId();
  return {
    result: {
      oCallKeepId: id,
      oCallKeepUuid: `matching-${id}`,
      oMatchingDurationEstimates: estimateWaits(parts),
    },
  };
};

const getLanguages = ({ primaryLanguageId, secondaryLanguageId }: User) =>
  [primaryLanguageId, secondaryLanguageId].filter((id) => id !== null);

/** People who have chosen no language fit everybody. */
const canTalk = (one: User, other: User) => {
  const [mine, theirs] = [getLanguages(one), getLanguages(other)];
  return !mine.length || !theirs.length || mine.some((id) => theirs.includes(id));
};

const pickGame = (context: Context, gameIds: number[]): Game =>
  findGame(context, gameIds[Math.floor(Math.random() * gameIds.length)]!)!;

const bringTogether = (context: Context, first: MatchSearch, second: MatchSearch, gameIds: number[]) => {
  const { parts } = context;
  const { id: gameId, gameVersionId } = pickGame(context, gameIds);
  const room = parts.rooms.create(first.userId, {
    type: "MATCHING",
    gameId,
    gameVersionId,
    lockStatus: "LOCKED",
    maxRoommateCount: 2,
  });
  parts.rooms.enter(room.id, second.userId);
  // Only the first search is kept for estimates: the second one had no wait.
  first.matchedAt = new Date().toISOString();
  forget(parts, second);
  return room;
};

const announceMatch = async (context: Context, room: Room) => {
  const noInviter = { addedByUserId: null, addedUsingGroup: null };
  for (const { userId } of context.parts.rooms.getStays(room.id))
    await announceRoom(context, room, userId, noInviter);
};

const endSearch = (parts: Parts, search: MatchSearch) => {
  forget(parts, search);
  parts.pushes.toUser(search.userId, [{ pushActionName: "PUSH_LIVE_MATCHING_ENDED", payload: {} }]);
};

/** Matches searches that fit, the oldest first, and ends those that have found nobody in time. */
export const matchSearchers = (parts: Parts) => {
  const { store, rooms, pushes, presence, controls } = parts;
  const now = new Date().toISOString();
  // The search's own age counts, too, because an app that was just opened may search before its socket is open. If the
  // phone cannot be told, the search goes on.
  const isClosed = ({ userId, startedAt }: MatchSearch) =>
    Math.min(presence.getAbsence(userId), Date.now() - Date.parse(startedAt)) > TIME_TO_RETURN &&
    pushes.isListening(userId);
  const open = store.state.matchSearches.filter(({ matchedAt }) => !matchedAt);
  for (const search of open)
    if (rooms.getCurrent(search.userId)) forget(parts, search);
    else if (isClosed(search)) endSearch(parts, search);

  // Only phones that can be reached now are brought into a room. A closed app does not count, although a push could
  // start it.
  const waiting = open.filter(
    ({ userId }) => !rooms.getCurrent(userId) && pushes.isListening(userId) && !presence.getAbsence(userId),
  );
  while (waiting.length) {
    const search = waiting.shift()!;
    const me = store.state.users.find(({ id }) => id === search.userId);
    if (!me) continue;
    if (secondsBetween(search.startedAt, now) >= controls.settings.matchingEndsAfter) {
      endSearch(parts, search);
      continue;
    }
    const context = { parts, me, deviceId: me.activeDeviceId ?? "" };
    const findCommonGames = ({ gameIds }: MatchSearch) => search.gameIds.filter((id) => gameIds.includes(id));
    const place = waiting.findIndex((other) => {
      const user = findUser(context, other.userId);
      return !!user && canTalk(me, user) && !isBlocked(context, user.id) && findCommonGames(other).length > 0;
    });
    const [found] = place < 0 ? [] : waiting.splice(place, 1);
    if (!found) continue;
    const room = bringTogether(context, search, found, findCommonGames(found));
    announceMatch(context, room).catch((err: unknown) => console.error("A match was not announced:", err));
  }
};

/** Takes the price once for each room, also when the phone asks again. */
const payForMatch = (
  { pGemCost, pRoomId, pType }: Api.CurrentUserPurchaseMatchingInput,
  { parts, me }: Context,
) => {
  const stay = parts.rooms.getStays(pRoomId).find(({ userId }) => userId === me.id);
  if (!stay || parts.rooms.find(pRoomId)?.type !== "MATCHING")
    throw new Refusal("USER_PURCHASE_MATCHING_NOT_IN_MATCHING_ROOM");
  if (pGemCost !== prices[pType]) throw new Refusal("USER_PURCHASE_MATCHING_WRONG_PRICE");
  if (stay.hasPaid) return;
  pay(me, pGemCost, "USER_PURCHASE_MATCHING_INSUFFICIENT_GEMS");
  stay.hasPaid = true;
};

export const matchingResolvers: Resolvers = {
  Mutation: {
    currentUserQueueLiveMatching: mutation(startSearching),
    currentUserCancelMatching: mutation((_input, { parts, me }) => {
      if (parts.rooms.getCurrent(me.id)) throw new Refusal("CANCEL_MATCHING_REJECTED_BECAUSE_IN_ROOM");
      stopSearching(parts, me.id);
      return { boolean: true };
    }),
    currentUserPurchaseMatching: mutation(payForMatch),
  },
};
