/** Milliseconds since a timer was started, by a clock that nobody can set. */
type AppClock = { getTick: () => number };

export const startTimer = (): AppClock => {
  const start = performance.now();
  return { getTick: () => performance.now() - start };
};

export const appTimer = startTimer();
