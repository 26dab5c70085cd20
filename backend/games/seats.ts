/**
 * The players of the next round, in their order of play. People who watched the last round come first. If nobody
 * watched, the player who began last time now comes last.
 */
export const seat = (present: number[], lastPlayers: number[], places: number): number[] => {
  const stayed = lastPlayers.filter((id) => present.includes(id));
  const watched = present.filter((id) => !lastPlayers.includes(id));
  const line = watched.length ? [...watched, ...stayed] : [...stayed.slice(1), ...stayed.slice(0, 1)];
  return line.slice(0, places);
};

/** Players keep their place, and so their color. The place of one who has left is free when a new player needs it. */
export const place = (before: number[], players: number[], places: number): number[] => {
  const placed = before.slice(0, places);
  for (const id of players.filter((player) => !placed.includes(player))) {
    const left = placed.findIndex((other) => !players.includes(other));
    placed[left < 0 ? placed.length : left] = id;
  }
  return placed;
};
