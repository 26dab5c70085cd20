/** A token that proves to the backend that the genuine app asks. Fails where the phone gives none. */
export const getAttestationToken = async (): Promise<{ token: string }> => {
  throw new Error("This build has no attestation service");
};
