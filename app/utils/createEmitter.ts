/** Tells everybody who listens; who has stopped listening is told nothing more, not even of what is being told. */
export const createEmitter = <Args extends unknown[]>() => {
  const listeners = new Set<(...args: Args) => void>();
  return {
    emit: (...args: Args) => listeners.forEach((listener) => listener(...args)),
    /** Returns how to stop. */
    listen: (listener: (...args: Args) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
};
