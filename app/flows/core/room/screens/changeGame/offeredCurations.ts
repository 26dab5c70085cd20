/*
 * Filters collections down to those that have home games, aren't reserved for the home screen and
 * suit the number of people.
 */
import type { CurationRecord } from "@/flows/core/games/curationRecord";
import type { CurationKey } from "@/referenceData/enums.generated";

/** Lists for a certain number of people; all others suit any. */
const bestFor: Partial<Record<CurationKey, (people: number) => boolean>> = {
  BEST_FOR_1: (people) => people === 1,
  BEST_FOR_2: (people) => people === 2,
  BEST_FOR_3: (people) => people === 3,
  BEST_FOR_4_PLUS: (people) => people >= 4,
};

/**
 * For 5 people `BEST_FOR_4_PLUS` stays and `BEST_FOR_3` goes; a key without a rule falls through
 * to `true`.
 */
export const chooseCurations = (curations: CurationRecord[], people: number) =>
  curations.filter(
    ({ homeGames, showIn, key }) =>
      homeGames.length > 0 && showIn !== "HOME_ONLY" && ((key && bestFor[key]?.(people)) ?? true),
  );
