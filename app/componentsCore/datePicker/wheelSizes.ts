import { rel } from "@/components/tokens/sizes";

export const itemHeight = rel(28);
/** The rows that show at a time. */
export const verticalSize = 9;
/** The empty rows at each end, so that the first and the last option reach the middle. */
export const emptyFillCount = Math.floor(verticalSize / 2);
export const wheelHeight = verticalSize * itemHeight;
