import { useEffect, useEffectEvent } from "react";

const LOOK_EVERY = 5000;

/** Tells when an address that cannot be reached answers again. For one that answers all the time there is no return. */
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
      // What has not answered until now is away, too.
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
