import { useEffect } from "react";

const PAUSE_MS = 3000;

/** Nobody can go on without the answer, so the question is put until there is one. */
export const useAskAgain = (isMissing: boolean, ask: () => Promise<unknown>) => {
  useEffect(() => {
    if (!isMissing) return;
    const timer = setInterval(() => void ask().catch(() => undefined), PAUSE_MS);
    return () => clearInterval(timer);
  }, [isMissing, ask]);
};
