/** Those who live here have no phones: they come and go by the clock, each in a rhythm of their own. */
import type { OnlineStatus } from "../state/model";

const SPELL = 20_000;

const rhythms: OnlineStatus[][] = [
  ["LOBBY", "LOBBY", "AWAY", "LOBBY", "LOBBY", "OFFLINE"],
  ["LOBBY", "MATCHING_IN_PROGRESS", "ROOM", "ROOM", "ROOM", "LOBBY", "OFFLINE", "OFFLINE"],
  ["OFFLINE", "OFFLINE", "LOBBY", "AWAY", "OFFLINE"],
  ["AWAY", "AWAY", "LOBBY", "ROOM", "ROOM"],
  ["INACTIVE"],
];

export const getResidentStatus = (id: number): OnlineStatus => {
  const rhythm = rhythms[id % rhythms.length]!;
  // Not all of them at the same moment.
  return rhythm[Math.floor((Date.now() + id * 7000) / SPELL) % rhythm.length]!;
};
