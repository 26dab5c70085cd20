import { Platform } from "react-native";
import type { PlatformName } from "./phone.types";

export type { PlatformName };

/** The phone whose rules the app follows. A test may set `OS`. */
export const platform: { OS: PlatformName } = { OS: Platform.OS === "ios" ? "ios" : "android" };

/** Whether pushes reach the app in the background. Elsewhere it asks the server when it is opened again. */
export const getsPushesInBackground = () => platform.OS === "android";

/** Whether secure entry keeps the keyboard's suggestions away from a text field without hiding what is typed. */
export const canHideSuggestionsBySecureEntry = () => platform.OS === "android";

/** Whether the phone runs plain animations itself. A browser leaves them to the script. */
export const animatesNatively: boolean = true;
