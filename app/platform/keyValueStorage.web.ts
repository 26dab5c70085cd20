/*
 * Reads, writes and removes string values under the name "values" in the browser's phone database,
 * with null for a key that has no record.
 */
import { readRecord, removeRecord, writeRecord } from "./phoneDatabase.web";
import type { PhoneStorage } from "./storage.types";

export const keyValueStorage: PhoneStorage = {
  getItem: async (key) => (await readRecord<string>("values", key)) ?? null,
  setItem: (key, value) => writeRecord("values", key, value),
  removeItem: (key) => removeRecord("values", key),
};
