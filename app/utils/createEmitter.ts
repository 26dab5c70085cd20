/** Tells everybody who listens. Who stops meanwhile is told nothing more; who begins meanwhile hears the next time. */
export const createEmitter = <Args extends unknown[] = []>() => {
  const listeners = new Set<(...args: Args) => void>();
  return {
    emit: (...args: Args) => {
      [...listeners].forEach((listener) => {
        if (listeners.has(listener)) listener(...args);
      });
    },
    /** Returns how to stop. One function can listen twice. */
    listen: (listener: (...args: Args) => void) => {
      const added = (...args: Args) => listener(...args);
      listeners.add(added);
      return () => void listeners.delete(added);
    },
  };
};
