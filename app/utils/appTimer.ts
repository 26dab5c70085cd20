/** Time since a moment of this run, from the one clock that nobody can set. */
export type AppClock = { getTick: () => number };

export const startTimer = (): AppClock => {
  const start = performance.now();
  return { getTick: () => performance.now() - start };
};

export const appTimer = startTimer();
