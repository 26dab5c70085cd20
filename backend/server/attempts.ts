/** Counts tries for each key within a moving window, so that nobody can go on guessing. */
type Attempts = {
  /** False once the limit is reached; a refused try does not count. */
  take: (key: string) => boolean;
};

export const createAttempts = ({ limit, window }: { limit: number; window: number }): Attempts => {
  const tries = new Map<string, number[]>();
  return {
    take: (key) => {
      const now = Date.now();
      const recent = (tries.get(key) ?? []).filter((time) => time > now - window);
      const isAllowed = recent.length < limit;
      tries.set(key, isAllowed ? [...recent, now] : recent);
      // Keys come from outside: the memory they take must end too.
      if (tries.size > 10_000)
        for (const [other, times] of tries) if ((times.at(-1) ?? 0) <= now - window) tries.delete(other);
      return isAllowed;
    },
  };
};
