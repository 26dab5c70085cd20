/** The purple of Plio, for the phone's own surfaces too. */
export const brandColor = "#9500EA";
