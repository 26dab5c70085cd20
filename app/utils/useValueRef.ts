import { useRef } from "react";

/** The same holder on every render, with the value of the latest one: for callbacks that are made once. */
export const useValueRef = <T>(value: T) => {
  const ref = useRef(value);
  // oxlint-disable-next-line react/refs -- a callback that runs before the next effect needs it already
  ref.current = value;
  return ref;
};
