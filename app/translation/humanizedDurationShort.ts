import { staticTr, t } from "./tr";

/** For example "45 sec", "12 min" or "2 hr". Negative durations, which differing clocks can cause, count as 0. */
export const humanizedDurationShort = (seconds: number): string => {
  if (seconds < 60) return staticTr(t("{0} sec", { 0: Math.max(0, Math.round(seconds)) }));
  if (seconds < 3600)
    return staticTr(t("{durationInMinutes} min", { durationInMinutes: Math.round(seconds / 60) }));
  return staticTr(t("{durationInHours} hr", { durationInHours: Math.round(seconds / 3600) }));
};
