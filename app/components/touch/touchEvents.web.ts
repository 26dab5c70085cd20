import type { touchEvents as touchEventsOnPhones } from "./touchEvents";

/** A mouse, too, after what lies there has had its click. */
export const touchEvents: typeof touchEventsOnPhones = (onClick) => ({ onClick }) as object;
