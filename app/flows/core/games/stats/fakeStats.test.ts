/*
 * Checks the invented statistics: their bounds, how long they stay the same, and how real players
 * are filled up with invented ones. The clock is set to just after a local midnight, because the
 * recent players depend on the day. Many game ids are drawn at once, so that the checks do not
 * hang on one lucky number.
 */
import { fakeGamePlaysIfLow, fakeGameRecentPlayersIfLow, fakeUserAvatarListIfLow } from "./fakeStats";

/**
 * Months count from 0, so 4 is May.
 */
const MIDNIGHT = new Date(2026, 4, 7).getTime();

beforeEach(() => jest.useFakeTimers({ now: MIDNIGHT + 60_000 }));

/**
 * Enough draws to reach both ends of each range, which the exact minima and maxima below rely on.
 */
const gameIds = Array.from({ length: 200 }, (_, index) => index + 1);
const player = (userId: number) => ({
  __typename: "UserProfileEditable" as const,
  userId,
  avatar: [1],
  displayName: "Ada",
});

test("low counts are raised within their bounds, and never above the plays", () => {
  const drawn = gameIds.map((gameId) => ({
    plays: fakeGamePlaysIfLow({ gameId, realPlays: 0 }),
    players: fakeGameRecentPlayersIfLow({ gameId, realPlays: 0, realPlayers: 0 }),
  }));
  const plays = drawn.map((each) => each.plays);
  const players = drawn.map((each) => each.players);
  expect([Math.min(...plays), Math.max(...plays)]).toEqual([2, 20]);
  expect([Math.min(...players), Math.max(...players)]).toEqual([2, 10]);
  expect(drawn.every((each) => each.players <= each.plays)).toBe(true);

  // A real 20 equals the highest possible draw and so stays 20; 21 is above the bounds and is
  // returned without a draw.
  expect([20, 21].map((realPlays) => fakeGamePlaysIfLow({ gameId: 7, realPlays }))).toEqual([20, 21]);
  expect(fakeGameRecentPlayersIfLow({ gameId: 7, realPlays: 0, realPlayers: 11 })).toBe(11);
});

test("invented recent players stay the same until midnight, invented plays for good", () => {
  // With 30 real plays the cap by plays cannot take effect, so these counts show the daily draw
  // alone.
  const count = () =>
    gameIds.map((gameId) => fakeGameRecentPlayersIfLow({ gameId, realPlays: 30, realPlayers: 0 }));
  const plays = fakeGamePlaysIfLow({ gameId: 7, realPlays: 0 });
  const today = count();
  jest.setSystemTime(MIDNIGHT + 23 * 3_600_000);
  expect(count()).toEqual(today);
  jest.setSystemTime(MIDNIGHT + 25 * 3_600_000);
  // All the counts are compared together, since a single game may well draw the same number on two
  // days.
  expect(count()).not.toEqual(today);
  expect(fakeGamePlaysIfLow({ gameId: 7, realPlays: 0 })).toBe(plays);
});

// At most five faces are wanted: 3 real players of 8 get two invented ones, 6 real players are all
// kept, and a count of 1 without real players gives one invented face.
test.each([
  [3, 8, 5],
  [6, 8, 6],
  [0, 1, 1],
])("%i real players of %i are shown by %i different faces", (realCount, count, shown) => {
  const realUsers = Array.from({ length: realCount }, (_, index) => player(index + 1));
  const users = fakeUserAvatarListIfLow({ gameId: 7, realUsers, potentiallyFakeRecentPlayers: count });
  expect(users.slice(0, realCount)).toEqual(realUsers);
  const others = users.slice(realCount).map(({ avatar }) => String(avatar));
  expect([users.length, new Set(others).size]).toEqual([shown, others.length]);
});
