/**
 * Finds the emoji version of an OS version: the first step that is not above it wins, so iOS 14.4
 * passes over 14.5 and gets 13 from step 14. Without a match the answer is 1.
 */
type Step = [osVersion: number, emojiVersion: number];

/** Newest first. */
const iosSteps: Step[] = [
  [14.5, 13.1],
  [14, 13],
  [13.2, 12.1],
  [12, 11],
  [11.1, 5],
  [10.2, 4],
  [9.1, 3],
  [6, 1],
];
const otherSteps: Step[] = [[18, 0.6]];

export const getEmojiVersion = (osVersion: number, platformName: string): number =>
  (platformName === "ios" ? iosSteps : otherSteps).find(([from]) => from <= osVersion)?.[1] ?? 1;
