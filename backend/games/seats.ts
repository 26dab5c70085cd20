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
