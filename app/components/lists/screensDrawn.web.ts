/** Fewer than on phones, because a browser also paints the rows that are out of view. */
export const SCREENS_DRAWN = 3;
