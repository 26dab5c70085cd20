import type { UserJourney } from "./userJourney";

/** Finding somebody to play with. */
export type GameRequests = {
  "quickMatch/cancel": null;
  "quickMatch/request": {
    userJourney: UserJourney;
    gameIds: number[];
    /** Null where a match is free. */
    purchaseType: "ALL_GAMES" | "SPECIFIC_GAMES" | null;
  };
};
