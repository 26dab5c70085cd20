import type { dragEvents as dragEventsOnPhones } from "./dragEvents";

/** A browser may keep the end to itself, so every sign of a hand stands for both. */
export const dragEvents: typeof dragEventsOnPhones = (onStart, onEnd) => {
  const touch = () => {
    onStart();
    onEnd();
  };
  return { onPointerDown: touch, onPointerUp: touch, onPointerCancel: touch, onWheel: touch } as object;
};
