import type { StateValue } from "xstate";

/** The dotted paths of all active states, outer states before inner ones. */
export const stateStringsOf = (value: StateValue): string[] => {
  if (typeof value === "string") return [value];
  const inner = Object.entries(value).flatMap(([state, below]) =>
    below === undefined ? [] : stateStringsOf(below).map((path) => `${state}.${path}`),
  );
  return [...Object.keys(value), ...inner];
};
