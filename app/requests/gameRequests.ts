import type { UserJourney } from "./userJourney";

/** Finding somebody to play with. */
export type GameRequests = {
  "quickMatch/cancel": null;
  "quickMatch/request": { userJourney: UserJourney; gameIds?: number[] };
};
