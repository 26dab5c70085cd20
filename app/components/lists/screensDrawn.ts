/** How much of a list whose rows are costly stays drawn: enough for a fling, and no more. */
export const SCREENS_DRAWN = 10;
