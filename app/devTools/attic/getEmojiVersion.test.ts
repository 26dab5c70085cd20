/*
 * Covers versions on and between the steps, the fallback to 1, and the case-sensitive platform
 * name.
 */
import { getEmojiVersion } from "./getEmojiVersion";

test.each([
  [14.5, "ios", 13.1],
  [14.4, "ios", 13],
  [13.1, "ios", 11],
  [5, "ios", 1],
  [Number.NaN, "ios", 1],
  [30, "android", 0.6],
  [17, "android", 1],
  [14.5, "iOS", 1],
])("version %p of %s draws emoji version %p", (osVersion, platformName, version) =>
  expect(getEmojiVersion(osVersion, platformName)).toBe(version),
);
