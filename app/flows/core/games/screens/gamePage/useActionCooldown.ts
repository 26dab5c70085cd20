/*
 * Counts calls in state and resets the count once cooldownMs pass without another one; the caller
 * must check cooldownInEffect itself before it acts.
 */
import { useCallback, useEffect, useState } from "react";

/** So many actions in one go, then a pause. */
export const useActionCooldown = (maxActions: number, cooldownMs: number) => {
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => setCount(0), cooldownMs);
    return () => clearTimeout(timer);
  }, [cooldownMs, count]);
  const countActionCall = useCallback(() => setCount((calls) => calls + 1), []);
  return { cooldownInEffect: count >= maxActions, countActionCall };
};
