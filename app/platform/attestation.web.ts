/** The local backend takes the word of a phone in a browser. */
export const getAttestationToken = async (): Promise<{ token: string }> => ({ token: "browser" });
