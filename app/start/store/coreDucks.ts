/*
 * Holds small ducks for state that the user interface reports: routes, keyboard, sound preference,
 * catalogue mode and closing sheets. Most reducers here copy one value from the action into the
 * state, changing it in place and returning nothing. Only the sheet duck has a saga, which may
 * wait before its reducer acts on "COMPLETED".
 */
import { delay, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { Saga } from "@/store/duck";
import { plainDuck } from "@/ducks/plainDuck";
import type { State } from "@/store/initialState";

export const openSettingsRoute = plainDuck({
  actionRootName: "settings/openSettingsRoute",
  reducer: ({ settings }, { settingsRoute }) => {
    settings.settingsRoute = settingsRoute;
  },
});

export const setIsStateRehydrated = plainDuck({
  actionRootName: "appLoading/setIsStateRehydrated",
  reducer: (state) => {
    state.isStateRehydrated = true;
  },
});

export const setUserPrefersMuted = plainDuck({
  actionRootName: "game/setUserPrefersMuted",
  reducer: ({ persistedAcrossUpdates }, { userPrefersMuted }) => {
    persistedAcrossUpdates.gamesUserPrefersMuted = userPrefersMuted;
  },
});

export const setNavigationState = plainDuck({
  actionRootName: "navigation/setNavigationState",
  reducer: (state, { navigationRoutes }) => {
    state.navigation = navigationRoutes;
  },
});

export const setKeyboardState = plainDuck({
  actionRootName: "keyboard/setKeyboardState",
  reducer: ({ device, persistedAcrossUpdates }, { softInputHeight }) => {
    // The last height outlives the closing of the keyboard: after 300 and then 0, it is still 300
    // while the keyboard counts as hidden.
    if (softInputHeight > 0) persistedAcrossUpdates.deviceKeyboardLastHeight = softInputHeight;
    device.isKeyboardVisible = softInputHeight !== 0;
  },
});

export const setCatalogueMode = plainDuck({
  actionRootName: "dev/setCatalogueMode",
  reducer: (state, { enabled }) => {
    state.catalogueMode = enabled;
  },
});

const UNMOUNT_ANIMATION = "actionSheet/unmountAnimation";
type Unmounting = { actionSheetName: string };

/** Ends the closing state of a sheet that was unmounted before its animation had ended. */
export const unmountAnimation = basicSagaAction({
  actionRootName: UNMOUNT_ANIMATION,
  *sagaFunction({ actionSheetName }): Saga<Unmounting & { type: string; status: "COMPLETED" }> {
    const { actionSheet }: State = yield select();
    // Waits only if this very sheet is closing; otherwise the action completes at once and the
    // reducer finds nothing to clear.
    if (actionSheet.animatingCloseForSheet === actionSheetName) yield delay(1000);
    return { type: UNMOUNT_ANIMATION, status: "COMPLETED", actionSheetName };
  },
  reducer: {
    COMPLETED: ({ actionSheet }, { actionSheetName }) => {
      // Compared again, because during the wait another sheet may have started to close, and its
      // mark must stay.
      if (actionSheet.animatingCloseForSheet === actionSheetName) actionSheet.animatingCloseForSheet = null;
    },
  },
});

/**
 * The app's full list takes in these arrays and not single ducks, so a new duck needs a place in
 * one of them.
 */
export const settingsDucks = [openSettingsRoute];
export const gameDucks = [setUserPrefersMuted];
export const actionSheetDucks = [unmountAnimation];
export const navigationDucks = [setNavigationState];
export const keyboardDucks = [setKeyboardState];
export const devDucks = [setCatalogueMode];
