/** Counts tries for each key within a moving window, so that nobody can go on guessing. */
type Limit = { limit: number; window: number };

export type Attempts = {
  /** Returns a function that counts a try, and gives false once the limit is reached. A refused try does not count. */
  limit: (limit: Limit) => (key: string) => boolean;
  forget: () => void;
};

export const createAttempts = (): Attempts => {
  const all: Map<string, number[]>[] = [];
  return {
    limit: ({ limit, window }) => {
      const tries = new Map<string, number[]>();
      all.push(tries);
      return (key) => {
        const now = Date.now();
        const recent = (tries.get(key) ?? []).filter((time) => time > now - window);
        const isAllowed = recent.length < limit;
        tries.set(key, isAllowed ? [...recent, now] : recent);
        // Callers choose the keys, so old ones are dropped before they fill the memory.
        if (tries.size > 10_000)
          for (const [other, times] of tries) if ((times.at(-1) ?? 0) <= now - window) tries.delete(other);
        return isAllowed;
      };
    },
    forget: () => {
      for (const tries of all) tries.clear();
    },
  };
};
