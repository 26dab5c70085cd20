/** Splits the interests into groups, which the list draws one by one. Each ends with a full line, so no gaps show. */
import { rel } from "@/components/tokens/sizes";
import { textStyles } from "@/components/tokens/textStyles";
import type { Interest } from "../../interests/interestData";

/** Several lines of interests, drawn as one row of the list. */
export type InterestGroup = Interest[][];

const GROUP_SIZE = 50;
export const pillGap = rel(8);
/** The width of a pill's border and padding, on both sides together. */
const PILL_SIDES = 2 * (rel(8) + 1);

/** Estimated width in the app's font, as a part of the font size. Rather too wide than too narrow. */
const letterWidth = (letter: string): number => {
  if ("ijlI !'.,:".includes(letter)) return 0.3;
  if ("frt1()-".includes(letter)) return 0.42;
  if ("mwMWжмфшщыю".includes(letter)) return 0.92;
  return letter === letter.toLowerCase() ? 0.6 : 0.74;
};

const pillWidth = ({ finalText }: Interest): number =>
  PILL_SIDES +
  textStyles.microBold.size * [...finalText].reduce((sum, letter) => sum + letterWidth(letter), 0);

/** Fills one box after the other, each with as many items as fit. */
const pack = <Item>(items: readonly Item[], room: number, sizeOf: (item: Item) => number): Item[][] => {
  const boxes: Item[][] = [];
  let free = 0;
  for (const item of items) {
    const size = sizeOf(item);
    if (size > free) {
      boxes.push([]);
      free = room;
    }
    boxes.at(-1)?.push(item);
    free -= size;
  }
  return boxes;
};

export const toLines = (interests: Interest[], width: number): InterestGroup =>
  pack(interests, width + pillGap, (interest) => pillWidth(interest) + pillGap);

export const toGroups = (interests: Interest[], width: number): InterestGroup[] =>
  pack(toLines(interests, width), GROUP_SIZE, ({ length }) => length);
