import { makeQueue } from "@/utils/makeQueue";
import { secureStorage } from "./secureStorage";

type Problem = "read" | "kept";

/** Keeps the named secrets of one owner in secure storage, each under a key of its own. */
export const makeSecretKeeper = <Field extends string>(
  owner: string,
  fields: readonly Field[],
  onProblem: (field: Field, problem: Problem, err: unknown) => void,
) => {
  type Secrets = Partial<Record<Field, string | null>>;
  const keyOf = (field: Field) => `${owner}.${field}`;
  const inOrder = makeQueue();

  /** The values in secure storage, as far as they were read or written since the start. */
  const stored: Secrets = {};

  const write = (field: Field, value: string | null) =>
    inOrder(() =>
      value ? secureStorage.setItem(keyOf(field), value) : secureStorage.removeItem(keyOf(field)),
    ).catch((err: unknown) => onProblem(field, "kept", err));

  const read = async (field: Field) => {
    const value = await secureStorage
      .getItem(keyOf(field))
      .catch((err: unknown) => onProblem(field, "read", err));
    stored[field] ??= value ?? null;
    return [field, value || null] as const;
  };

  return {
    read: async () => Object.fromEntries(await Promise.all(fields.map(read))) as Record<Field, string | null>,

    /** Writes what has changed. A secret that could not be read counts as unknown and is not deleted. */
    keep: (secrets: Secrets): Promise<unknown> => {
      const changed = fields.filter((field) => (secrets[field] || null) !== (stored[field] ?? null));
      for (const field of changed) stored[field] = secrets[field] || null;
      return Promise.all(changed.map((field) => write(field, secrets[field] || null)));
    },

    /** The rest of the record, which ordinary storage may hold. */
    withoutSecrets: <Whole extends object>(record: Whole) =>
      Object.fromEntries(
        Object.entries(record).filter(([name]) => !fields.some((field) => field === name)),
      ) as Partial<Whole>,
  };
};
