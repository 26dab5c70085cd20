import { useEffect, useRef, useState } from "react";
import { useValueRef } from "./useValueRef";

/** Follows a value with a delay, so that it changes at most once in `delay` milliseconds. */
export const useTrailingValue = <Value>(value: Value, delay: number): Value => {
  const [trailing, setTrailing] = useState(value);
  const latest = useValueRef(value);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (value === trailing || timer.current) return;
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setTrailing(latest.current);
    }, delay);
  }, [delay, latest, trailing, value]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return trailing;
};
