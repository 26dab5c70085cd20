/**
 * Calls every listener. One that is removed during a call is not called any more; one that is added during a call is
 * called from the next time on.
 */
export const createEmitter = <Args extends unknown[] = []>() => {
  const listeners = new Set<(...args: Args) => void>();
  return {
    emit: (...args: Args) => {
      [...listeners].forEach((listener) => {
        if (listeners.has(listener)) listener(...args);
      });
    },
    /** Returns how to stop. A function that is passed twice is called twice. */
    listen: (listener: (...args: Args) => void) => {
      const added = (...args: Args) => listener(...args);
      listeners.add(added);
      return () => void listeners.delete(added);
    },
  };
};
