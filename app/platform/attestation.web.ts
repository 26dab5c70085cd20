/** The local backend does not check the token. */
export const getAttestationToken = async (): Promise<{ token: string }> => ({ token: "browser" });
