/** Keeps the tokens of the central state in secure storage, and out of the plain record. */
import { logAnything } from "@/logging/logAnything";
import { makeSecretKeeper } from "@/platform/makeSecretKeeper";
import type { PersistedAcrossUpdates } from "@/store/slices";

const secretFields = ["deviceToken", "userToken", "userTokenFromPush", "pushToken", "pushVoipToken"] as const;
type Secrets = Partial<Pick<PersistedAcrossUpdates, (typeof secretFields)[number]>>;

const keeper = makeSecretKeeper("root", secretFields, (field, problem, err) =>
  logAnything("UNEXPECTED_EVENT", {
    action: "SECURE_STORAGE",
    msg: `A secret was not ${problem}`,
    err,
    info: { field },
  }),
);

export const { keep: keepSecrets, withoutSecrets } = keeper;

/** Old versions stored secrets in the plain record. If there are any, they win. */
export const readSecrets = async (plainRecord: Secrets = {}): Promise<Secrets> => {
  const kept = await keeper.read();
  return Object.fromEntries(secretFields.map((field) => [field, plainRecord[field] || kept[field]]));
};
