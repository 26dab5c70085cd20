/**
 * A game page that tells of two players looks deserted. Low counts of released games are raised to plausible ones,
 * the same on every phone: plays for good, recent players until midnight.
 */
import dayjs from "dayjs";
import { fakeAvatars } from "./fakeAvatars";

export const gameStatsConfig = {
  fakePlays: { min: 2, max: 20 },
  fakeRecentPlayers: { min: 2, max: 10 },
  recentPlayerAvatarsMax: 5,
};

/** Mulberry32: the same seed gives the same row of fractions. */
export const createDeterministicPRNG = (seed: number) => {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
};

type Draw = { seed: number; iteration?: number; min: number; max: number };

export const getDeterministicRandomIntInclusive = ({ seed, iteration = 0, min, max }: Draw) => {
  const next = createDeterministicPRNG(seed);
  for (let skipped = 0; skipped < iteration; skipped++) next();
  return Math.floor(next() * (max + 1 - min) + min);
};

const daySeed = (gameId: number) => gameId + dayjs().startOf("day").valueOf();

export const fakeGamePlaysIfLow = ({ gameId, realPlays }: { gameId: number; realPlays: number }) => {
  const bounds = gameStatsConfig.fakePlays;
  if (realPlays > bounds.max) return realPlays;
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
  return Math.max(realPlayers, Math.min(drawn, fakeGamePlaysIfLow({ gameId, realPlays })));
};

type Player = {
  __typename: "UserProfileEditable";
  userId: number;
  avatar: (number | null)[] | null;
  displayName: string | null;
};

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
  const next = createDeterministicPRNG(daySeed(gameId));
  const pool = [...fakeAvatars];
  const others = Array.from({ length: Math.min(wanted - realUsers.length, pool.length) }, (): Player => {
    const [avatar = []] = pool.splice(Math.floor(next() * pool.length), 1);
    return { __typename: "UserProfileEditable", avatar: [...avatar], displayName: "", userId: next() };
  });
  return [...realUsers, ...others];
};
