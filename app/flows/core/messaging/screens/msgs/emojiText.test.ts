/*
 * Checks which texts layOutEmoji accepts and where it breaks rows: twelve emoji give rows of 5, 5
 * and 2, and 21 give null.
 */
import { layOutEmoji } from "./emojiText";

it.each([
  ["three emoji", "🎉🐌🎉", "🎉🐌🎉"],
  ["a blank between two", "🎉 🐌", "🎉 🐌"],
  ["a family, a skin colour, a flag and a key", "👨‍👩‍👧👍🏽🇧🇷1️⃣", "👨‍👩‍👧👍🏽🇧🇷1️⃣"],
  ["twelve", "🐌".repeat(12), ["🐌🐌🐌🐌🐌", "🐌🐌🐌🐌🐌", "🐌🐌"].join("\n")],
  ["more than twenty", "🐌".repeat(21), null],
  ["a word beside one", "hi 🐌", null],
  ["digits", "12", null],
  ["blanks", "  ", null],
])("%s", (_, text, expected) => {
  expect(layOutEmoji(text)).toBe(expected);
});
