/** For development builds: checks that the state can be stored on the device, and merged when it is restored. */
import type { State } from "@/store/initialState";
import { persistedKeys } from "./persistedKeys";

const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" &&
  value !== null &&
  [Object.prototype, null].includes(Object.getPrototypeOf(value) as object | null);

const isUntaggedRecord = (value: unknown): value is Record<string, unknown> =>
  isPlainRecord(value) && !("_plioType" in value);

const scalars = new Set(["string", "number", "boolean", "function", "undefined"]);

export const validateState = (value: unknown, path: readonly (string | number)[]): void => {
  if (Array.isArray(value)) {
    for (const [index, element] of value.entries()) validateState(element, [...path, index]);
  } else if (isPlainRecord(value)) {
    for (const [name, field] of Object.entries(value)) validateState(field, [...path, name]);
  } else if (value !== null && !scalars.has(typeof value)) {
    throw new Error(
      `Invalid state value at "${path.join(".")}". Only scalar values are allowed in state tree leaves.`,
    );
  }
};

export const validateInitialState = (state: State): void => {
  const offences = persistedKeys.flatMap((key) => {
    const slice: unknown = state[key];
    const fields = isUntaggedRecord(slice)
      ? Object.keys(slice).filter((name) => isUntaggedRecord(slice[name]))
      : [];
    return fields.length > 0 ? [[key, Object.fromEntries(fields.map((name) => [name, "<<<"]))]] : [];
  });
  if (offences.length > 0)
    throw new Error(
      `Invalid initial state. Because reconciliation for persisted state only works two levels deep, having objects on the second level is not allowed:\n${JSON.stringify(Object.fromEntries(offences), null, 2)}`,
    );
};
