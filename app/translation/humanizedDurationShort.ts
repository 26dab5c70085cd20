import { staticTr, t } from "./tr";

/** "45 sec", "12 min", "2 hr". Never below zero, even if start and end were read from clocks that differ. */
export const humanizedDurationShort = (seconds: number): string => {
  if (seconds < 60) return staticTr(t("{0} sec", { 0: Math.max(0, Math.round(seconds)) }));
  if (seconds < 3600)
    return staticTr(t("{durationInMinutes} min", { durationInMinutes: Math.round(seconds / 60) }));
  return staticTr(t("{durationInHours} hr", { durationInHours: Math.round(seconds / 3600) }));
};
