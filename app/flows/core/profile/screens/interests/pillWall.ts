/** The wall of interests is drawn in pieces. As none of them ends in the middle of a line, nobody sees where. */
import { rel } from "@/components/tokens/sizes";
import { textStyles } from "@/components/tokens/textStyles";
import type { Interest } from "../../interests/interestData";

/** Lines of pills, drawn as one row of the list. */
export type InterestGroup = Interest[][];

const GROUP_SIZE = 50;
export const pillGap = rel(8);
/** Beside a pill's text: its edge and the space within it. */
const PILL_SIDES = 2 * (rel(8) + 1);

/** In font sizes, as the app's font draws them, rather too wide than too narrow. */
const letterWidth = (letter: string): number => {
  if ("ijlI !'.,:".includes(letter)) return 0.3;
  if ("frt1()-".includes(letter)) return 0.42;
  if ("mwMWжмфшщыю".includes(letter)) return 0.92;
  return letter === letter.toLowerCase() ? 0.6 : 0.74;
};

const pillWidth = ({ finalText }: Interest): number =>
  PILL_SIDES +
  textStyles.microBold.size * [...finalText].reduce((sum, letter) => sum + letterWidth(letter), 0);

/** Each box takes as many of the next items as it has room for. */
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
