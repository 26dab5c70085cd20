/*
 * Checks at three widths that grouping loses, repeats and reorders nothing, and that a group holds
 * at most 50 interests.
 */
import { rel } from "@/components/tokens/sizes";
import { getInterestData } from "../../interests/interestData";
import { toGroups, toLines } from "./pillWall";

it("splits the interests only between two lines, and keeps their order", () => {
  const { byId, byCategoryOrderedIds } = getInterestData();
  const music = byCategoryOrderedIds.MUSIC.map((id) => byId[id]!);
  for (const width of [rel(100), rel(343), rel(900)]) {
    const groups = toGroups(music, width);
    // `flat()` removes the groups and leaves lines, `flat(2)` removes the lines too and leaves
    // single interests.
    expect(groups.flat()).toEqual(toLines(music, width));
    expect(groups.flat(2)).toEqual(music);
    expect(Math.max(...groups.map((group) => group.flat().length))).toBeLessThanOrEqual(50);
  }
});
