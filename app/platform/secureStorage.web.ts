/*
 * Keeps secrets encrypted in the phone's database, with the key in one store and the encrypted
 * values in another. Each value is stored with the `iv` it was encrypted with, as reading needs
 * both.
 */
import { readRecord, removeRecord, writeFirstRecord, writeRecord } from "./phoneDatabase.web";
import type { PhoneStorage } from "./storage.types";

const ALGORITHM = "AES-GCM";

type Secret = { iv: Uint8Array<ArrayBuffer>; encrypted: ArrayBuffer };

/** The key is not extractable: the browser uses it, but no script can read its bytes. */
const findOrMakeKey = async () => {
  const stored = await readRecord<CryptoKey>("keys", "secrets");
  if (stored) return stored;
  const made = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  return writeFirstRecord("keys", "secrets", made);
};

/**
 * Calls that come together share one key; a value encrypted with a different one could not be read
 * again.
 */
let found: Promise<CryptoKey> | undefined;
const getKey = () => (found ??= findOrMakeKey());

export const secureStorage: PhoneStorage = {
  getItem: async (key) => {
    const secret = await readRecord<Secret>("secrets", key);
    if (!secret) return null;
    const { iv, encrypted } = secret;
    return new TextDecoder().decode(
      await crypto.subtle.decrypt({ name: ALGORITHM, iv }, await getKey(), encrypted),
    );
  },
  setItem: async (key, value) => {
    // Drawn anew for each write, even of the same value, because AES-GCM loses its protection when
    // a key meets the same `iv` twice.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const bytes = new TextEncoder().encode(value);
    const encrypted = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, await getKey(), bytes);
    await writeRecord("secrets", key, { iv, encrypted } satisfies Secret);
  },
  removeItem: (key) => removeRecord("secrets", key),
};
