/** The server half of each game, by the name of its folder below `games/`. */
import type { Rules } from "../../games/kit/rules";
import { cakeTower } from "../../games/cake-tower/rules";
import { fourInARow } from "../../games/four-in-a-row/rules";
import { snailDerby } from "../../games/snail-derby/rules";

const keep = <State>(rules: Rules<State>) => rules as Rules<unknown>;

export const gameRules: Record<string, Rules<unknown> | undefined> = {
  "four-in-a-row": keep(fourInARow),
  "snail-derby": keep(snailDerby),
  "cake-tower": keep(cakeTower),
};

/** For games that nobody has built yet: people come together before a page that says so. */
export const noRules: Rules<unknown> = {
  begin: () => null,
  move: (state) => state,
  join: (state) => state,
  leave: (state) => state,
  getResult: () => null,
};
