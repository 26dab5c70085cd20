/** Loaded when the phone first draws the app: after a start in the background, not until the user opens it. */
import "@/components/lists/evenLists";
import "./relativeTime";
import { keepKeyboardOutOfHiddenViews } from "@/platform/hiddenViews";
import "@/platform/randomSource";
import { loadSounds } from "@/roomEngine/audio/soundService";
import { tellMissingSettings } from "./tellMissingSettings";

// Imported now so that a browser fetches the texts while the fonts load.
import "@/translation/setLanguage";

// Imported now because the splash screen waits for the tab of the last run.
import "@/routes/currentTabAtom";

// Imported now to keep the phone upright from the first frame on.
import "@/components/orientation/orientationAtoms";

export { App } from "./App";

keepKeyboardOutOfHiddenViews();
void loadSounds();
tellMissingSettings();
