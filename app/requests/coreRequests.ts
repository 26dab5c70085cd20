/*
 * Types the actions of the app's core: `request` takes its names and fields from the first type,
 * `change` from the second.
 */
import type { NavigationRoute } from "@/store/slices";

/** The app's core, which belongs to no feature. */
export type CoreRequests = {
  "actionSheet/unmountAnimation": { actionSheetName: string };
  "appState/checkPlioAffiliation": null;
  "appState/handleAppStateChange": { newAppState: string };
};

export type CoreChanges = {
  "appLoading/setIsStateRehydrated": null;
  "dev/setCatalogueMode": { enabled: boolean };
  "keyboard/setKeyboardState": { softInputHeight: number };
  "navigation/setNavigationState": { navigationRoutes: NavigationRoute[] };

  /** Sheets of older screens. */
  CLOSE_ACTION_SHEET: { actionSheetName: string };
  CLOSE_ACTION_SHEET_ANIMATION_COMPLETED: { actionSheetName: string };
  CLOSE_ACTIVE_ACTION_SHEET: null;
  /**
   * `context` takes a value of whatever type, so its reader has to narrow it first.
   */
  OPEN_ACTION_SHEET: { actionSheetName: string; context?: unknown };
};
