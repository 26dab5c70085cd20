/** Milliseconds since the timer was started. Unlike `Date.now()`, it does not jump when the phone's clock is set. */
type AppClock = { getTick: () => number };

export const startTimer = (): AppClock => {
  const start = performance.now();
  return { getTick: () => performance.now() - start };
};

export const appTimer = startTimer();
