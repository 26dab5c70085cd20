/** Stores the auth machine's context on the device: tokens in secure storage, the rest in a plain record. */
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
  // Old versions kept the tokens in the plain record: writing it again moves them to secure storage.
  if (secretFields.some((field) => plain[field])) writeAuthRecord(record);
  return record;
};

/** Does not store the code that the user has typed, nor why it failed. */
export const writeAuthRecord = ({ verificationCode: _, failureReason: __, ...context }: AuthContext) => {
  const kept = keeper.keep(context);
  void inOrder(async () => {
    // The tokens must be in secure storage before they are removed from the plain record of an old version.
    await kept;
    await persistedStore.setItem(KEY, keeper.withoutSecrets(context));
  });
};
