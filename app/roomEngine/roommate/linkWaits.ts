/** How long the link to a roommate waits, in milliseconds. */

/** Between two looks at whether sound flows. */
export const NEXT_AUDIO_CHECK = 5000;
/** For the answer to an offer, or for the link to come up, until something seems to be wrong. */
export const POSSIBLY_STUCK_AFTER = 3000;
/** From then on, until the hang is reported and a link that does not come up is made anew. */
export const GIVEN_UP_AFTER = 5000;
const GIVEN_UP_AT_THE_LATEST = 40_000;
/** Two slow phones that both begin anew too soon would pass by each other's offers for ever. */
export const givenUpAfter = (linksGivenUp: number) =>
  Math.min(GIVEN_UP_AFTER * 2 ** linksGivenUp, GIVEN_UP_AT_THE_LATEST);
/** For the leader's offer, before the other side makes one of its own. */
export const HEAD_START = 200;
