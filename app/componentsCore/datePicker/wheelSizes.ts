import { rel } from "@/components/tokens/sizes";

export const itemHeight = rel(28);
/** How many rows are visible at a time. */
export const verticalSize = 9;
/** Empty rows at each end allow the first and the last option to reach the middle. */
export const emptyFillCount = Math.floor(verticalSize / 2);
export const wheelHeight = verticalSize * itemHeight;
