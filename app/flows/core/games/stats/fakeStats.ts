/**
 * With real counts, a game that is rarely played would look deserted. Low counts of released games are raised to
 * plausible ones, the same on every phone. Play counts keep them for good, recent players until midnight.
 */
import dayjs from "dayjs";
import { WENDLE_CONFIG } from "@/config/stage";
import { createDeterministicPRNG } from "@/utils/createDeterministicPRNG";

/**
 * The maxima are also thresholds: a real count above its maximum is shown unchanged.
 */
export const gameStatsConfig = {
  fakePlays: { min: 2, max: 20 },
  fakeRecentPlayers: { min: 2, max: 10 },
  recentPlayerAvatarsMax: 5,
};

type Draw = { seed: number; iteration?: number; min: number; max: number };

/**
 * The same seed and iteration give the same integer, both ends included. With min 2 and max 20, a
 * draw of 0.5 becomes floor(0.5 * 19 + 2) = 11. An iteration of 2 discards two draws and uses the
 * third.
 */
export const getDeterministicRandomIntInclusive = ({ seed, iteration = 0, min, max }: Draw) => {
  const next = createDeterministicPRNG(seed);
  for (let skipped = 0; skipped < iteration; skipped++) next();
  return Math.floor(next() * (max + 1 - min) + min);
};

/**
 * The start of the local day is the same number until midnight, and adding the id gives each game
 * its own seed.
 */
const daySeed = (gameId: number) => gameId + dayjs().startOf("day").valueOf();

export const fakeGamePlaysIfLow = ({ gameId, realPlays }: { gameId: number; realPlays: number }) => {
  const bounds = gameStatsConfig.fakePlays;
  if (realPlays > bounds.max) return realPlays;
  // The real count wins when it is higher: with a draw of 7, 0 real plays become 7 and 12 stay 12.
  // The seed is the id alone, so the draw does not change from day to day.
  return Math.max(realPlays, getDeterministicRandomIntInclusive({ seed: gameId, ...bounds }));
};

export const fakeGameRecentPlayersIfLow = ({
  gameId,
  realPlays,
  realPlayers,
}: {
  gameId: number;
  realPlays: number;
  realPlayers: number;
}) => {
  const bounds = gameStatsConfig.fakeRecentPlayers;
  if (realPlayers > bounds.max) return realPlayers;
  const drawn = getDeterministicRandomIntInclusive({ seed: daySeed(gameId), ...bounds });
  // The cap by plays applies to the draw, so invented players do not outnumber the plays shown: a
  // draw of 9 with 4 plays gives 4. The real count is compared last and is never lowered.
  return Math.max(realPlayers, Math.min(drawn, fakeGamePlaysIfLow({ gameId, realPlays })));
};

/**
 * The first two numbers of a row must keep their places, because the swap below goes by position.
 */
const worn = [
  [103, 336, 335, 670, 339, 362, 356, 271, 578, 569, 480, 477, 280],
  [105, 337, 329, 673, 341, 362, 353, 270, 579, 566, 483, 476],
  [106, 338, 333, 672, 340, 365, 354, 267, 580, 565, 495, 473],
  [104, 338, 328, 339, 363, 356, 270, 578, 562, 487, 476],
  [107, 337, 334, 670, 342, 364, 352, 270, 581, 558, 491, 476],
  [108, 336, 331, 343, 362, 356, 269, 578, 567, 481, 475],
  [109, 336, 332, 671, 345, 366, 350, 264, 579, 563, 490, 470, 281],
  [103, 338, 330, 339, 362, 349, 270, 581, 557, 489, 476, 522, 530],
  [104, 337, 333, 341, 365, 356, 268, 578, 556, 499, 474],
  [106, 336, 327, 344, 362, 353, 269, 582, 560, 494, 475],
];

/** Avatars for invented players. Test servers have the ids of base and background in the other order. */
const fakeAvatars: readonly number[][] =
  WENDLE_CONFIG.API_STAGE === "production"
    ? worn
    : worn.map(([background = 0, base = 0, ...others]) => [base, background, ...others]);

type Player = {
  __typename: "UserProfileEditable";
  userId: number;
  avatar: (number | null)[] | null;
  displayName: string | null;
};

/**
 * Puts the real players first and fills up with invented ones to the number wanted, at most five.
 * For 3 real players and a count of 8 it adds two. If there are enough real players, their list is
 * returned as it is, even when longer than five.
 */
export const fakeUserAvatarListIfLow = ({
  gameId,
  realUsers,
  potentiallyFakeRecentPlayers,
}: {
  gameId: number;
  realUsers: Player[];
  potentiallyFakeRecentPlayers: number;
}): Player[] => {
  const wanted = Math.min(potentiallyFakeRecentPlayers, gameStatsConfig.recentPlayerAvatarsMax);
  if (realUsers.length >= wanted) return realUsers;
  // Seeded by game and day, so repeated calls with the same input return the same faces until
  // midnight.
  const next = createDeterministicPRNG(daySeed(gameId));
  // Drawn avatars are removed below; the copy keeps the shared list complete for the next call.
  const pool = [...fakeAvatars];
  const others = Array.from({ length: Math.min(wanted - realUsers.length, pool.length) }, (): Player => {
    // Taking the avatar out of the pool keeps two invented players from getting the same one. The
    // draw is scaled by the pool's current length, which shrinks by one each time.
    const [avatar = []] = pool.splice(Math.floor(next() * pool.length), 1);
    // Copies the avatar, so a caller that changes it does not alter the shared row. The userId
    // takes a second draw, so the order of the two draws decides which faces appear.
    return { __typename: "UserProfileEditable", avatar: [...avatar], displayName: "", userId: next() };
  });
  return [...realUsers, ...others];
};
