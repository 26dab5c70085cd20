import { staticTr, t } from "@/translation/tr";

const MINUTE = 60_000;

/** "30h 00m". Minutes are rounded up, and there are no days. */
export const formatTimeDiff = (milliseconds: number): string => {
  if (milliseconds < 0) return "";
  const begunMinutes = Math.ceil(milliseconds / MINUTE);
  const hours = Math.floor(begunMinutes / 60);
  const minutes = String(begunMinutes % 60).padStart(2, "0");
  return staticTr(t("{hours}h {minutes}m", { hours, minutes }));
};
