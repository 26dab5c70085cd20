/*
 * Decides whether a text consists of a few emoji and, if so, breaks it into rows, counting in
 * graphemes so that a joined family or a flag is one character.
 */
import emojiRegex from "emoji-regex";
import { collectGraphemes } from "unicode-segmenter/grapheme";

const MOST_GRAPHEMES = 20;
const ROW_LENGTH = 5;

export const splitArrayIntoChunks = <Item>(items: readonly Item[], length: number): Item[][] =>
  Array.from({ length: Math.ceil(items.length / length) }, (_, index) =>
    items.slice(index * length, (index + 1) * length),
  );

/**
 * The pattern needs the global flag, or match would return one match with its groups.
 */
const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

/** Arranges a text of only a few emoji in rows of five. Null for any other text. */
export const layOutEmoji = (text: string | null): string | null => {
  const emojiCount = text ? count(text, emojiRegex()) : 0;
  if (!text || emojiCount === 0) return null;
  const characters = collectGraphemes(text);
  // With "🎉 🐌", 2 emoji and 1 blank equal 3 graphemes; "hi 🐌" gives 2 against 4.
  if (characters.length > MOST_GRAPHEMES || emojiCount + count(text, /\s/g) !== characters.length)
    return null;
  return splitArrayIntoChunks(characters, ROW_LENGTH)
    .map((row) => row.join(""))
    .join("\n");
};
