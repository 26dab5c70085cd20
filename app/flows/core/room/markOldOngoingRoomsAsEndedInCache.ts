/** Ends rooms in the stored history that nobody can still be in. There is no history yet. */
export const markOldOngoingRoomsAsEndedInCache = (): void => undefined;
