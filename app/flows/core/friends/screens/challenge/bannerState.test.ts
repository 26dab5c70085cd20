import { BannerState, formatTimeLeft, getBannerState } from "./bannerState";

it.each([
  [0, 60, BannerState.ZERO_FRIENDS],
  [1, 60, BannerState.ONE_FRIEND],
  [2, 60, BannerState.TWO_FRIEND],
  [2, 0, BannerState.OVER],
  [3, 0, BannerState.THREE_PLUS_FRIENDS],
  [5, 60, BannerState.THREE_PLUS_FRIENDS],
])("%i installs with %i seconds left", (installCount, secondsLeft, state) =>
  expect(getBannerState({ installCount, secondsLeft })).toBe(state),
);

it.each([
  [259200, "72h 0m"],
  [3601, "1h 1m"],
  [3599, "1h 0m"],
  [61, "0h 2m"],
  [-5, "0h 0m"],
])("%i seconds read %s", (seconds, text) => expect(formatTimeLeft(seconds)).toBe(text));
