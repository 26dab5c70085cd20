import type { dragEvents as dragEventsOnPhones } from "./dragEvents";

/** A browser does not always tell of the end of a drag, so each of these events counts as a start and an end. */
export const dragEvents: typeof dragEventsOnPhones = (onStart, onEnd) => {
  const touch = () => {
    onStart();
    onEnd();
  };
  return { onPointerDown: touch, onPointerUp: touch, onPointerCancel: touch, onWheel: touch } as object;
};
