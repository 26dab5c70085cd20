import { useEffect, useState } from "react";

const SECOND = 1000;
const twoDigits = (value: number) => String(value).padStart(2, "0");

/** Counts down to a time in milliseconds since the epoch. */
export const useCountDownTimer = ({ until = 0 }: { until?: number }) => {
  const [now, setNow] = useState(Date.now);
  const finished = now > until;
  useEffect(() => {
    if (finished) return;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, SECOND);
    return () => clearInterval(timer);
  }, [until, finished]);

  const remaining = finished ? 0 : Math.floor((until - now) / SECOND);
  const minutes = Math.floor(remaining / 60) % 60;
  const seconds = remaining % 60;
  return { minutes, seconds, finished, timerString: `${twoDigits(minutes)}:${twoDigits(seconds)}` };
};
