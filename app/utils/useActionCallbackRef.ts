import { useEffect, useRef } from "react";

/** For requests that may end after the screen has closed: `current` then does nothing. */
export const useActionCallbackRef = <Args extends unknown[]>(callback: (...args: Args) => void) => {
  const ref = useRef(callback);

  useEffect(() => {
    ref.current = callback;
  }, [callback]);

  useEffect(
    () => () => {
      ref.current = () => undefined;
    },
    [],
  );

  return ref;
};
