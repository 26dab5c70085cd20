import type { PlatformName } from "./phone.types";

/** The browser plays an Android phone. */
export const platform: { OS: PlatformName } = { OS: "android" };

/** A page gets no push once it is closed. */
export const getsPushesInBackground = () => false;

/** Browsers mask whatever is typed into a secure field. */
export const canHideSuggestionsBySecureEntry = () => false;

export const animatesNatively: boolean = false;
