import { isSecret } from "../redact";

type Difference = { kind: "CHANGED" | "ADDED" | "DELETED" | "ARRAY"; path: string; values: unknown[] };

const hasFields = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !(value instanceof Date);

/**
 * What an action changed. Branches that it did not touch are the same objects before and after, and are skipped.
 * Secrets and functions are left out.
 */
export const getDifferences = (before: unknown, after: unknown, path = ""): Difference[] => {
  if (Object.is(before, after)) return [];
  if (!hasFields(before) || !hasFields(after) || Array.isArray(before) !== Array.isArray(after))
    return typeof after === "function" ? [] : [{ kind: "CHANGED", path, values: [before, after] }];

  return [...new Set([...Object.keys(before), ...Object.keys(after)])].flatMap((name): Difference[] => {
    const [old, next] = [before[name], after[name]];
    if (isSecret(name, old) || isSecret(name, next) || typeof next === "function") return [];
    const inside = path ? `${path}.${name}` : name;
    if (!(name in before)) return [{ kind: "ADDED", path: inside, values: [next] }];
    if (!(name in after)) return [{ kind: "DELETED", path: inside, values: [] }];
    if (Array.isArray(before) && !(hasFields(old) && hasFields(next)))
      return Object.is(old, next) ? [] : [{ kind: "ARRAY", path: `${path}[${name}]`, values: [old, next] }];
    return getDifferences(old, next, inside);
  });
};
