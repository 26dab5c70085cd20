import { useEffect } from "react";

const PAUSE_MS = 3000;

/** Repeats a query until it is answered, because the user cannot go on without the answer. */
export const useAskAgain = (isMissing: boolean, ask: () => Promise<unknown>) => {
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(() => void ask().catch(() => undefined), PAUSE_MS);
    return () => clearInterval(timer);
  }, [isMissing, ask]);
};
