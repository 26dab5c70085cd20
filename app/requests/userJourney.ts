/** One step of the way that led a user to a room or a match; each screen that passes the list on adds its own. */
export type UserJourneyStep = {
  /** Name of the component in which it happened. */
  view?: string | null;
  state?: { [field: string]: unknown };
  action: { type: string; [field: string]: unknown };
};

export type UserJourney = UserJourneyStep[];
