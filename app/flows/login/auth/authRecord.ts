/** What the device remembers of the sign-in: tokens in secure storage, the rest in a plain record. */
import { logAnything } from "@/logging/logAnything";
import { secureStorage } from "@/platform/secureStorage";
import { persistedStore } from "@/atoms/persistedStore";
import { firstAuthContext, type AuthContext } from "./authContext";

const KEY = "authService";
const secretFields = ["deviceToken", "userToken", "appCheckToken", "firebaseMessagingToken"] as const;
type SecretField = (typeof secretFields)[number];

const keyOf = (field: SecretField) => `${KEY}.${field}`;

/** What secure storage holds, as far as this run knows. One that could not be read is not deleted. */
const stored: Partial<Record<SecretField, string>> = {};
let writing = Promise.resolve();

const logProblem = (field: SecretField, msg: string) => (err: unknown) =>
  logAnything("UNEXPECTED_EVENT", { action: "auth", msg, err, info: { field } });

const readSecret = async (field: SecretField) => {
  const value = await secureStorage.getItem(keyOf(field)).catch(logProblem(field, "A token was not read"));
  stored[field] = value ?? "";
  return [field, stored[field]] as const;
};

const writeSecret = (field: SecretField, value: string) => {
  if (value === (stored[field] ?? "")) return;
  stored[field] = value;
  writing = writing
    .then(() => (value ? secureStorage.setItem(keyOf(field), value) : secureStorage.removeItem(keyOf(field))))
    .catch(logProblem(field, "A token was not kept"));
};

export const readAuthRecord = async (): Promise<AuthContext> => {
  const [plain, secrets] = await Promise.all([
    persistedStore.getItem<Partial<AuthContext> | null>(KEY, null),
    Promise.all(secretFields.map(readSecret)),
  ]);
  const found = secrets.filter(([, value]) => value);
  const record = { ...firstAuthContext, ...plain, ...Object.fromEntries(found), verificationCode: "" };
  // Earlier versions kept the tokens in the plain record, too.
  if (secretFields.some((field) => plain?.[field])) writeAuthRecord(record);
  return record;
};

/** A typed code, and what became of it, is not kept. */
export const writeAuthRecord = ({ verificationCode: _, isCodeUnanswered: __, ...context }: AuthContext) => {
  const plain: Partial<AuthContext> = { ...context };
  for (const field of secretFields) {
    writeSecret(field, context[field]);
    delete plain[field];
  }
  // Last, so that no token leaves an earlier version's record before it is safe.
  writing = writing.then(() => persistedStore.setItem(KEY, plain)).catch(() => undefined);
};
