import { useRef } from "react";

/** A ref that always holds the value of the latest render, for callbacks that are made only once. */
export const useValueRef = <T>(value: T) => {
  const ref = useRef(value);
  // oxlint-disable-next-line react/refs -- a callback that runs before the next effect needs it already
  ref.current = value;
  return ref;
};
