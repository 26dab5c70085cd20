import { useEffect, useState } from "react";

/** Counts down from what the server said last: first to a whole minute, then minute by minute. */
export const useTimeLeft = (secondsLeft: number, isRunning: boolean): number => {
  const [count, setCount] = useState({ from: secondsLeft, left: secondsLeft });
  if (count.from !== secondsLeft) setCount({ from: secondsLeft, left: secondsLeft });
  const { left } = count;

  useEffect(() => {
    if (!isRunning || left <= 0) return;
    const step = left % 60 || 60;
    const timer = setTimeout(
      () => setCount(({ from }) => ({ from, left: Math.max(0, left - step) })),
      step * 1000,
    );
    return () => clearTimeout(timer);
  }, [left, isRunning, secondsLeft]);
  return left;
};
