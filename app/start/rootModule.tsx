/** Loaded when the phone first asks for the app's picture; a start in the background never comes here. */
import "@/components/lists/evenLists";
import "./relativeTime";
import { keepKeyboardOutOfHiddenViews } from "@/platform/hiddenViews";
import "@/platform/randomSource";
import { loadSounds } from "@/roomEngine/audio/soundService";
import { tellMissingSettings } from "./tellMissingSettings";

// A browser fetches the texts while the fonts are on their way.
import "@/translation/setLanguage";

// The splash screen waits until the tab of the last run is known.
import "@/routes/currentTabAtom";

// The phone is kept upright from the first picture on.
import "@/components/orientation/orientationAtoms";

export { App } from "./App";

keepKeyboardOutOfHiddenViews();
void loadSounds();
tellMissingSettings();
