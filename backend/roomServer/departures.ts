/** Keeps a user's place in the room for a while after they have lost the connection, or while they are being called. */
export const createDepartures = (leave: (roomId: number, userId: number) => void) => {
  const waits = new Map<string, { timer: NodeJS.Timeout; patience: number }>();
  const cancel = (roomId: number, userId: number) => {
    const key = `${roomId}-${userId}`;
    clearTimeout(waits.get(key)?.timer);
    waits.delete(key);
  };

  return {
    /** Lets the user leave after `patience` milliseconds. A later call begins anew only with another patience. */
    expect: (roomId: number, userId: number, patience: number) => {
      const key = `${roomId}-${userId}`;
      if (waits.get(key)?.patience === patience) return;
      cancel(roomId, userId);
      const timer = setTimeout(() => {
        waits.delete(key);
        leave(roomId, userId);
      }, patience);
      waits.set(key, { timer, patience });
    },
    cancel,
    cancelAll: () => {
      for (const { timer } of waits.values()) clearTimeout(timer);
      waits.clear();
    },
  };
};
