import { useEffect, useEffectEvent } from "react";

const LOOK_EVERY = 5000;

/** Calls `onReturn` when an address that could not be reached answers again; never for one that answers at once. */
export const useReturnOf = (url: string | null | undefined, onReturn: () => void) => {
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    if (!url) return;
    let wasAway = false;
    let asking = new AbortController();
    const stop = () => {
      clearInterval(timer);
      asking.abort();
    };
    const look = async () => {
      // If the last request is still unanswered, it is aborted, which counts as unreachable.
      asking.abort();
      asking = new AbortController();
      const { signal } = asking;
      try {
        await fetch(url, { method: "HEAD", signal });
      } catch {
        wasAway = true;
        return;
      }
      if (signal.aborted) return;
      stop();
      if (wasAway) tell();
    };
    const timer = setInterval(() => void look(), LOOK_EVERY);
    void look();
    return stop;
  }, [url]);
};
