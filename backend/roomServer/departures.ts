/** Keeps a place in the room for a while: of somebody who has lost their connection, or has not answered yet. */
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
