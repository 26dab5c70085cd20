import { splitGraphemes } from "unicode-segmenter/grapheme";

const LONGEST = 20;
const SHORTENED = 18;

/** Counts and cuts what people see as one letter: an emoji stays whole. */
export const shortenGroupName = (name: string): string => {
  const letters = [...splitGraphemes(name)];
  return letters.length > LONGEST ? `${letters.slice(0, SHORTENED).join("").trim()}...` : name;
};
