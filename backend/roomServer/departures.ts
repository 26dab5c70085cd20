/** Keeps the places of people who have lost their connection, for a while. */
export const createDepartures = (patience: number, leave: (roomId: number, userId: number) => void) => {
  const timers = new Map<string, NodeJS.Timeout>();
  const cancel = (roomId: number, userId: number) => {
    const key = `${roomId}-${userId}`;
    clearTimeout(timers.get(key));
    timers.delete(key);
  };

  return {
    expect: (roomId: number, userId: number) => {
      const key = `${roomId}-${userId}`;
      if (timers.has(key)) return;
      const timer = setTimeout(() => {
        timers.delete(key);
        leave(roomId, userId);
      }, patience);
      timers.set(key, timer);
    },
    cancel,
    cancelAll: () => {
      for (const timer of timers.values()) clearTimeout(timer);
      timers.clear();
    },
  };
};
