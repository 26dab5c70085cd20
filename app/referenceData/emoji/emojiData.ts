import { lazily } from "@/utils/lazily";

type EmojiRecord = {
  emoji: string;
  /** The code points in upper-case hexadecimal, with at least four digits: "0023-FE0F-20E3". */
  unified: string;
  category: string;
  subcategory: string;
  /** The place in the Unicode order. All skin tones of an emoji have the same one. */
  sortOrder: number;
  addedIn: number;
  isAllowedGroupEmoji: boolean;
  createdAt: string;
  updatedAt: string;
};

type Table = {
  groups: [category: string, subcategory: string][];
  /** Codes of pictures whose emoji are newer than the table. */
  newerPictures: string[];
  rows: [unified: string, group: number, sortOrder: number, addedIn: number][];
};

const WITH_SKIN_TONE = /-1F3F[B-F]/;

/** Emoji with a double meaning, which no group may use as its icon. */
const AMBIGUOUS = new Set(["1F33D", "1F346", "1F34C", "1F351", "1F369"]);

const readTable = () => require("./emojiRows.generated.json") as Table;

export const getNewerPictures = () => readTable().newerPictures;

const makeEmojiData = (): EmojiRecord[] => {
  const { groups, rows } = readTable();
  return rows.map(([unified, group, sortOrder, addedIn]) => ({
    emoji: String.fromCodePoint(...unified.split("-").map((code) => Number.parseInt(code, 16))),
    unified,
    category: groups[group]![0],
    subcategory: groups[group]![1],
    sortOrder,
    addedIn,
    isAllowedGroupEmoji: !WITH_SKIN_TONE.test(unified) && !AMBIGUOUS.has(unified),
    createdAt: "2021-07-23T02:13:54.261Z",
    updatedAt: "2021-07-23T02:13:54.261Z",
  }));
};

/** All emoji that the app knows, with all skin tones, in the order of their codes. */
export const emojiData: readonly EmojiRecord[] = lazily(makeEmojiData);
