import { wp } from "@/utils/screenPercentages";

const REFERENCE_WIDTH = 375;
const MAX_GROWTH = 1.5;

const scaled = new Map<number, number>();

/** Design units (of a screen 375 wide) as whole points of this screen: never 0, at most 1.5 times as large. */
export const rel = (units: number): number => {
  const known = scaled.get(units);
  if (known !== undefined) return known;
  const magnitude = Math.abs(units);
  const points = Math.min(wp((magnitude / REFERENCE_WIDTH) * 100), MAX_GROWTH * magnitude);
  const size = Math.max(1, Math.round(points)) * (units < 0 ? -1 : 1);
  scaled.set(units, size);
  return size;
};
