/** The tokens of the central state live in secure storage; the plain record of the state has none of them. */
import { logAnything } from "@/logging/logAnything";
import { secureStorage } from "@/platform/secureStorage";
import type { PersistedAcrossUpdates } from "./slices";

const secretFields = ["deviceToken", "userToken", "userTokenFromPush", "pushToken", "pushVoipToken"] as const;
type SecretField = (typeof secretFields)[number];
type Secrets = Partial<Pick<PersistedAcrossUpdates, SecretField>>;

const storageKey = (field: SecretField) => `root.${field}`;

/** What secure storage holds, as far as this run knows. */
const stored: Secrets = {};
let writing = Promise.resolve();

const logProblem = (field: SecretField, msg: string) => (err: unknown) =>
  logAnything("UNEXPECTED_EVENT", { action: "SECURE_STORAGE", msg, err, info: { field } });

const write = (field: SecretField, value: string | null) => {
  const key = storageKey(field);
  writing = writing
    .then(() => (value ? secureStorage.setItem(key, value) : secureStorage.removeItem(key)))
    .catch(logProblem(field, "A secret was not kept"));
};

export const withoutSecrets = (slice: PersistedAcrossUpdates): Partial<PersistedAcrossUpdates> =>
  Object.fromEntries(Object.entries(slice).filter(([name]) => !secretFields.some((field) => field === name)));

/** Writes what has changed. A secret that could not be read counts as unknown and is not deleted. */
export const keepSecrets = (slice: PersistedAcrossUpdates) => {
  for (const field of secretFields) {
    const value = slice[field] || null;
    if (value === (stored[field] ?? null)) continue;
    stored[field] = value;
    write(field, value);
  }
};

/** Earlier versions of the app left secrets in the plain record; those still win. */
export const readSecrets = async (plainRecord: Secrets = {}): Promise<Secrets> => {
  const read = async (field: SecretField) => {
    const value = await secureStorage
      .getItem(storageKey(field))
      .catch(logProblem(field, "A secret was not read"));
    stored[field] ??= value ?? null;
    return [field, plainRecord[field] || value || null];
  };
  return Object.fromEntries(await Promise.all(secretFields.map(read)));
};
