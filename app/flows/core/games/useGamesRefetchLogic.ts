/** Keeps the list of games fresh. There is none yet. */
export const useGamesRefetchLogic = (): void => undefined;
