/** The browser paints all that is drawn, seen or not; it draws a row soon enough when it comes near. */
export const SCREENS_DRAWN = 3;
