/** Plio's purple, in the app and in its notifications. */
export const brandColor = "#9500EA";
