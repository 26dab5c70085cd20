/** Residents are people who come with the backend. They have no phones, so the clock decides about their status. */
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
  // Shifted by the id, so that they do not all change at the same moment.
  return rhythm[Math.floor((Date.now() + id * 7000) / SPELL) % rhythm.length]!;
};
