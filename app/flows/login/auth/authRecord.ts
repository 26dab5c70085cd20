/** What the device remembers of the sign-in: tokens in secure storage, the rest in a plain record. */
import { logAnything } from "@/logging/logAnything";
import { makeSecretKeeper } from "@/platform/makeSecretKeeper";
import { persistedStore } from "@/atoms/persistedStore";
import { makeQueue } from "@/utils/makeQueue";
import { firstAuthContext, type AuthContext } from "./authContext";

const KEY = "authService";
const secretFields = ["deviceToken", "userToken", "appCheckToken", "firebaseMessagingToken"] as const;

const keeper = makeSecretKeeper(KEY, secretFields, (field, problem, err) =>
  logAnything("UNEXPECTED_EVENT", {
    action: "auth",
    msg: `A token was not ${problem}`,
    err,
    info: { field },
  }),
);
const inOrder = makeQueue();

export const readAuthRecord = async (): Promise<AuthContext> => {
  const [plain, secrets] = await Promise.all([persistedStore.getItem(KEY, firstAuthContext), keeper.read()]);
  const found = Object.entries(secrets).filter(([, value]) => value);
  const record = { ...plain, ...Object.fromEntries(found), verificationCode: "" };
  // Earlier versions kept the tokens in the plain record, too.
  if (secretFields.some((field) => plain[field])) writeAuthRecord(record);
  return record;
};

/** A typed code, and what became of it, is not kept. */
export const writeAuthRecord = ({ verificationCode: _, failureReason: __, ...context }: AuthContext) => {
  const kept = keeper.keep(context);
  void inOrder(async () => {
    // No token leaves an earlier version's record before it is safe.
    await kept;
    await persistedStore.setItem(KEY, keeper.withoutSecrets(context));
  });
};
