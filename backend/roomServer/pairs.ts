/** The links between the people of a room. Each is known by an id that only rises: a higher one replaces it. */
type Pair = { connectionId: number; leaderUserId: number };

export type Pairs = {
  /** Makes the pair when it is new. */
  get: (roomId: number, userId: number, otherId: number) => Pair;
  /** Both sides report a broken link; the first report counts. */
  renew: (roomId: number, userId: number, connectionId: unknown) => boolean;
  renewAllOf: (roomId: number, userId: number) => void;
  forget: (roomId: number, userId: number) => void;
  /** Whether two who are still in the room have been there at the same time. */
  haveMet: (roomId: number) => boolean;
};

export const createPairs = (newId: () => number): Pairs => {
  /** By room, then by the ids of the two, the smaller first. */
  const rooms = new Map<number, Map<string, Pair>>();
  const keyOf = (userId: number, otherId: number) =>
    [userId, otherId].sort((one, other) => one - other).join("-");
  const pairsOf = (roomId: number, userId: number) =>
    [...(rooms.get(roomId) ?? [])].filter(([key]) => key.split("-").includes(String(userId)));

  return {
    get: (roomId, userId, otherId) => {
      const pairs = rooms.get(roomId) ?? new Map<string, Pair>();
      rooms.set(roomId, pairs);
      const key = keyOf(userId, otherId);
      const pair = pairs.get(key) ?? { connectionId: newId(), leaderUserId: Math.min(userId, otherId) };
      pairs.set(key, pair);
      return pair;
    },
    renew: (roomId, userId, connectionId) => {
      const broken = pairsOf(roomId, userId).find(([, pair]) => pair.connectionId === connectionId);
      if (broken) broken[1].connectionId = newId();
      return Boolean(broken);
    },
    renewAllOf: (roomId, userId) => {
      for (const [, pair] of pairsOf(roomId, userId)) pair.connectionId = newId();
    },
    forget: (roomId, userId) => {
      for (const [key] of pairsOf(roomId, userId)) rooms.get(roomId)?.delete(key);
      if (!rooms.get(roomId)?.size) rooms.delete(roomId);
    },
    haveMet: (roomId) => rooms.has(roomId),
  };
};
