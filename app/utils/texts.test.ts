/*
 * Checks the short texts made from numbers, seconds and emoji, and the splitting of a text into
 * ranges that match and ranges between them. Each table lists inputs with the exact output, mostly
 * at the edges where the format changes.
 */
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { secondsToClock, secondsToMinuteClock } from "./clocks";
import { getRegexMatchIndices } from "./getRegexMatchIndices";
import { utf16FromChar } from "./utf16FromChar";

// A unit begins just above its round number: 1000 stays whole, 1001 is "1K".
test.each([
  [-5000, "-5000"],
  [999, "999"],
  [1000, "1000"],
  [1001, "1K"],
  [1500, "1.5K"],
  [9999, "10K"],
  [10_000, "10K"],
  [15_300, "15K"],
  [1_000_000, "1,000K"],
  [1_000_001, "1M"],
  [2_345_678, "2.3M"],
  [12_500_000, "13M"],
])("%p is abbreviated to %s", (n, text) => expect(abbreviateNumber(n)).toBe(text));

// Fractions are cut off, not rounded: 599.9 stays at 09:59.
test.each([
  [0, "00:00", "00:00"],
  [599.9, "09:59", "09:59"],
  [3599, "59:59", "59:59"],
  [3600, "1:00:00", "60:00"],
  [3725, "1:02:05", "62:05"],
  [90_000, "25:00:00", "1500:00"],
])("%p seconds are %s or %s on a clock", (seconds, clock, minuteClock) =>
  expect([secondsToClock(seconds), secondsToMinuteClock(seconds)]).toEqual([clock, minuteClock]),
);

// Neighbouring matches have an empty range between them, as [1, 1] in "ab", but a match at the
// very start has none before it.
test.each([
  [
    "a b",
    [
      [0, 1],
      [2, 3],
    ],
    [[1, 2]],
  ],
  [
    "ab",
    [
      [0, 1],
      [1, 2],
    ],
    [[1, 1]],
  ],
  [
    " a ",
    [[1, 2]],
    [
      [0, 1],
      [2, 3],
    ],
  ],
  ["12", [], [[0, 2]]],
  ["", [], [[0, 0]]],
])("finds the ranges of letters in %p", (text, match, nonMatch) => {
  const letters = /[a-z]/g;
  expect(getRegexMatchIndices(text, letters)).toEqual({ match, nonMatch });
  // The second call uses the same global expression, so a position left over from the first would
  // show.
  expect(getRegexMatchIndices(text, letters)).toEqual({ match, nonMatch });
});

test.each([
  ["😀", "1F600"],
  ["👍🏽", "1F44D-1F3FD"],
  ["#️⃣", "23-FE0F-20E3"],
  ["", ""],
])("the code points of %p", (text, codes) => expect(utf16FromChar(text)).toBe(codes));
