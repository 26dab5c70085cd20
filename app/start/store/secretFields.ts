/** The tokens of the central state live in secure storage; the plain record of the state has none of them. */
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

/** Earlier versions of the app left secrets in the plain record; those still win. */
export const readSecrets = async (plainRecord: Secrets = {}): Promise<Secrets> => {
  const kept = await keeper.read();
  return Object.fromEntries(secretFields.map((field) => [field, plainRecord[field] || kept[field]]));
};
