/*
 * Keeps one decimal up to ten units and none above, so 2,500 gives "2.5K" and 15,300 gives "15K".
 */
import { localizeNumber } from "./numbers";

const shorten = (n: number, unit: number, letter: string) =>
  localizeNumber((n / unit).toFixed(n > 10 * unit ? 0 : 1)) + letter;

/** For example "999", "1.5K", "15K" or "2.3M". */
export const abbreviateNumber = (n: number): string => {
  if (n > 1_000_000) return shorten(n, 1_000_000, "M");
  if (n > 1000) return shorten(n, 1000, "K");
  return String(n);
};
