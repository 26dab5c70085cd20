/** Brings in what was saved about the age that the user gave. Nothing is saved yet. */
export const loadConservativeAge = async (): Promise<void> => undefined;
