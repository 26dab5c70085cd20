import type { StateValue } from "xstate";

/** Every active state by its dotted path, outer states before inner ones. */
export const stateStringsOf = (value: StateValue): string[] => {
  if (typeof value === "string") return [value];
  const inner = Object.entries(value).flatMap(([state, below]) =>
    below === undefined ? [] : stateStringsOf(below).map((path) => `${state}.${path}`),
  );
  return [...Object.keys(value), ...inner];
};
