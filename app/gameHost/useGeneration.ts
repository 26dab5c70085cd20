import { useState } from "react";

/** Counts up whenever one of the values changes: a key for what cannot outlive them. */
export const useGeneration = (...values: unknown[]): number => {
  const [latest, setLatest] = useState({ values, generation: 0 });
  const isSame = values.every((value, index) => Object.is(value, latest.values[index]));
  if (isSame) return latest.generation;
  const next = { values, generation: latest.generation + 1 };
  setLatest(next);
  return next.generation;
};
