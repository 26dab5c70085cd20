import type { Rooms } from "./rooms";

const PAUSE = 1000;

/** Tells of several changes at once, after a pause that also leaves phones alone while they connect to each other. */
export const whenSettled = ({ onChange }: Rooms, tell: (roomId: number) => void) => {
  const waiting = new Set<number>();
  return onChange((roomId) => {
    if (waiting.has(roomId)) return;
    waiting.add(roomId);
    setTimeout(() => {
      waiting.delete(roomId);
      tell(roomId);
    }, PAUSE).unref();
  });
};
