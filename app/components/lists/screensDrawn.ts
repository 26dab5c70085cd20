/** The `windowSize` of lists with costly rows: how many screens of rows stay drawn. Enough for a fling. */
export const SCREENS_DRAWN = 10;
