/** A token that proves to the backend that a request comes from the genuine app. Fails if the phone gives none. */
export const getAttestationToken = async (): Promise<{ token: string }> => {
  throw new Error("This build has no attestation service");
};
