/** The server half of each game, by the name of its folder below `games/`. */
import type { Rules } from "../../games/kit/rules";
import { cakeTower } from "../../games/cake-tower/rules";
import { fourInARow } from "../../games/four-in-a-row/rules";
import { snailDerby } from "../../games/snail-derby/rules";

const keep = <State>(rules: Rules<State>) => rules as Rules<unknown>;

export const gameRules: Record<string, Rules<unknown>> = {
  "four-in-a-row": keep(fourInARow),
  "snail-derby": keep(snailDerby),
  "cake-tower": keep(cakeTower),
  "cake-tower-2": keep(cakeTower),
};
