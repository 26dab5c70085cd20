/**
 * Who plays the next round, in the order of the game. Whoever watched the last one comes first; when nobody did,
 * somebody else begins.
 */
export const seat = (present: number[], lastPlayers: number[], places: number): number[] => {
  const stayed = lastPlayers.filter((id) => present.includes(id));
  const watched = present.filter((id) => !lastPlayers.includes(id));
  const line = watched.length ? [...watched, ...stayed] : [...stayed.slice(1), ...stayed.slice(0, 1)];
  return line.slice(0, places);
};

/** Whoever plays on keeps their place, and so their color. One who has left does until somebody else needs it. */
export const place = (before: number[], players: number[], places: number): number[] => {
  const placed = before.slice(0, places);
  for (const id of players.filter((player) => !placed.includes(player))) {
    const left = placed.findIndex((other) => !players.includes(other));
    placed[left < 0 ? placed.length : left] = id;
  }
  return placed;
};
