import type { UserJourney } from "./userJourney";

/** The search for a teammate. */
export type GameRequests = {
  "quickMatch/cancel": null;
  "quickMatch/request": {
    userJourney: UserJourney;
    gameIds: number[];
    /** Null if the match is free. */
    purchaseType: "ALL_GAMES" | "SPECIFIC_GAMES" | null;
  };
};
