/** For logs: one step on a user's way to a room or a match. Each screen on the way adds its own step to the list. */
export type UserJourneyStep = {
  /** Name of the component in which it happened. */
  view?: string | null;
  state?: { [field: string]: unknown };
  action: { type: string; [field: string]: unknown };
};

export type UserJourney = UserJourneyStep[];
