import { skipTr } from "@/translation/tr";

export const INSTALLS_TO_WIN = 3;

export enum BannerState {
  ZERO_FRIENDS = 0,
  ONE_FRIEND = 1,
  TWO_FRIEND = 2,
  THREE_PLUS_FRIENDS = 3,
  OVER = 4,
}

export type ChallengeProgress = { installCount: number; secondsLeft: number };

/** A challenge that was won stays won when its time is up. */
export const getBannerState = ({ installCount, secondsLeft }: ChallengeProgress): BannerState => {
  if (installCount >= INSTALLS_TO_WIN) return BannerState.THREE_PLUS_FRIENDS;
  if (secondsLeft <= 0) return BannerState.OVER;
  if (installCount === 0) return BannerState.ZERO_FRIENDS;
  return installCount === 1 ? BannerState.ONE_FRIEND : BannerState.TWO_FRIEND;
};

/** "72h 0m". A minute that has begun counts as a whole one. */
export const formatTimeLeft = (seconds: number): string => {
  const minutes = Math.ceil(Math.max(0, seconds) / 60);
  return skipTr(`${Math.floor(minutes / 60)}h ${minutes % 60}m`);
};
