import { rel } from "./sizes";
import { fullScreenTopPadding } from "./theme";

/** Height of the row with the title and the buttons. */
export const contentHeight = rel(60);
/** Includes the status bar. Headers float above their screens, so each screen leaves this much free at its top. */
export const headerHeight = contentHeight + fullScreenTopPadding;

/** A landscape screen has no status bar. */
export const headerHeightLandscape = rel(72);
export const contentHeightLandscape = headerHeightLandscape;

/** Height of the search field's row, and of a row with other content below the title. */
export const searchHeight = rel(40);
export const searchInputHeight = rel(32);

/** Without the phone's safe area below it. */
export const BOTTOM_TABS_HEIGHT = rel(62);
