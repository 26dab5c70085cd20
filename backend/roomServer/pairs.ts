/** The links between the people of a room. A link that is renewed gets a new, higher id. */
type Pair = { connectionId: number; leaderUserId: number };

export type Pairs = {
  /** Creates the pair if there is none yet. */
  get: (roomId: number, userId: number, otherId: number) => Pair;
  /** For a report of a broken link. Both sides send one; the second report changes nothing. */
  renew: (roomId: number, userId: number, connectionId: unknown) => boolean;
  renewAllOf: (roomId: number, userId: number) => void;
  forget: (roomId: number, userId: number) => void;
  /** Whether two who are still in the room have been there at the same time. */
  haveMet: (roomId: number) => boolean;
};

export const createPairs = (newId: () => number): Pairs => {
  /** By room, then by the two user ids, such as "101-102", the smaller one first. */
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
