import type { Rooms } from "./rooms";

const PAUSE = 1000;

/** One change brings others with it; they are told together, and not while two people are just finding each other. */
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
