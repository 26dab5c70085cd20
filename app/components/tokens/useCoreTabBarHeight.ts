import { useSafeAreaInsets } from "react-native-safe-area-context";
import { BOTTOM_TABS_HEIGHT } from "./headerSizes";

/** The height of the tab bar, with the phone's safe area below it. */
export const useCoreTabBarHeight = () => useSafeAreaInsets().bottom + BOTTOM_TABS_HEIGHT;
