/** How long the link to a roommate waits, in milliseconds. */

/** Between two checks for sound. */
export const NEXT_AUDIO_CHECK = 5000;
/** Until a missing answer, or a link that does not connect, is suspicious. */
export const POSSIBLY_STUCK_AFTER = 3000;
/** After that, until the problem is logged and a new link is made. */
export const GIVEN_UP_AFTER = 5000;
const GIVEN_UP_AT_THE_LATEST = 40_000;
/** Longer after each failure, or two slow phones could replace their links before their offers ever meet. */
export const givenUpAfter = (linksGivenUp: number) =>
  Math.min(GIVEN_UP_AFTER * 2 ** linksGivenUp, GIVEN_UP_AT_THE_LATEST);
/** How long the other side waits for the leader's offer before it sends its own. */
export const HEAD_START = 200;
