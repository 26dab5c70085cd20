import { getRandomValues, randomUUID } from "expo-crypto";

export const getRandomId = (): string => randomUUID();

/** Fills the bytes with cryptographically strong random values and returns them. */
export const fillWithRandomValues = (bytes: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> =>
  getRandomValues(bytes);
