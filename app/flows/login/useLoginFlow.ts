/** Keeps the login flow running. There is none yet. */
export const useLoginFlow = (): void => undefined;
