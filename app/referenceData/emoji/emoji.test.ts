/*
 * Checks that the emoji lookups derived from one table agree: codes and characters convert both
 * ways, and the icon list, picture names and files on disk match it.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { emojiToUnifiedMap, unifiedToEmojiMap } from "./emojiCodes";
import { emojiData } from "./emojiData";
import { emojiList } from "./emojiList";
import { getEmojiUrl } from "./getEmojiUrl";
import { getLocalEmojiSource } from "./getLocalEmojiSource";
import { localEmojiAssets } from "./localEmojiAssets";

// A lone skin tone is allowed because the group filter looks for a hyphen before the tone; the
// picture filter does not, so it has no picture.
test.each([
  ["0023-FE0F-20E3", "a keycap", true, "emoji_0023_fe0f_20e3_72"],
  ["1F1EE-1F1F8", "a flag", true, "emoji_1f1ee_1f1f8_72"],
  ["1F346", "an ambiguous one", false, "emoji_1f346_72"],
  ["1F385-1F3FB", "one with a skin tone", false, undefined],
  ["1F3FB", "a skin tone alone", true, undefined],
  ["1F468-200D-1F9B0", "a joined one", true, "emoji_1f468_200d_1f9b0_72"],
])("%s, %s: allowed for groups %p, picture %p", (unified, _, isAllowed, picture) => {
  const emoji = unifiedToEmojiMap.get(unified)!;
  expect(emojiToUnifiedMap.get(emoji)).toBe(unified);
  expect(emojiList.has(unified)).toBe(isAllowed);
  expect(localEmojiAssets.get(unified)).toBe(picture);
  expect(getLocalEmojiSource(unified)).toEqual(picture ? { uri: picture } : null);
});

test("no two allowed emoji share a place in the order, and each has its characters", () => {
  const allowed = emojiData.filter(({ isAllowedGroupEmoji }) => isAllowedGroupEmoji);
  // Skin tones share their emoji's place, so uniqueness holds only after the filter drops them.
  expect(new Set(allowed.map(({ sortOrder }) => sortOrder)).size).toBe(allowed.length);
  expect(new Set(emojiData.map(({ emoji }) => emoji)).size).toBe(emojiData.length);
  // Six rows fit a plain emoji plus its five tones, 1F3FB to 1F3FF.
  expect(emojiData.filter(({ sortOrder }) => sortOrder === 346)).toHaveLength(6);
});

test("the pictures that ship with the app are exactly those that it uses", () => {
  const files = readdirSync(join(__dirname, "../../../assets/emoji")).toSorted();
  // Sorting both sides leaves only missing or surplus files to fail.
  expect([...localEmojiAssets.values()].map((name) => `${name}.png`).toSorted()).toEqual(files);
});

// The host is cut off before comparing, and optional chaining turns a null address into undefined.
test.each([
  ["🐰", "/emoji/1F430.120.png?v=1"],
  ["©️", "/emoji/00A9-FE0F.120.png?v=1"],
  // An emoji newer than the table, and one without its variation selector.
  ["🫨", "/emoji/1FAE8.120.png?v=1"],
  ["❤", "/emoji/2764.120.png?v=1"],
  ["Ann", undefined],
  ["", undefined],
])("the picture of %p is at %s", (emoji, path) =>
  expect(getEmojiUrl(emoji, 120)?.replace(/^https:\/\/[^/]+/, "")).toBe(path),
);
