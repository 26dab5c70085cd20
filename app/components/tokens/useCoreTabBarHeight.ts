import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BOTTOM_TABS_HEIGHT } from "./headerSizes";

/** What the tab bar takes from the lower edge of the screen. */
export const useCoreTabBarHeight = () => useSafeAreaInsets().bottom + BOTTOM_TABS_HEIGHT;
