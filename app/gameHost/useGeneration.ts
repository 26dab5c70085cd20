import { useState } from "react";

/** A number that rises whenever one of the values changes. Used as a key for components that must then start anew. */
export const useGeneration = (...values: unknown[]): number => {
  const [latest, setLatest] = useState({ values, generation: 0 });
  const isSame = values.every((value, index) => Object.is(value, latest.values[index]));
  if (isSame) return latest.generation;
  const next = { values, generation: latest.generation + 1 };
  setLatest(next);
  return next.generation;
};
