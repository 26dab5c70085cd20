/** Handles the actions that belong to no duck, after the reducers of all ducks. */
import type { ChangeAction, Changes } from "@/requests/request";
import { editState } from "@/store/duckReducer";
import type { State } from "@/store/initialState";
import type { PlainAction } from "@/store/liveStore";
import type { ActionSheetSlice } from "@/store/slices";

/** A sheet that is animating its close already keeps its place in `animatingCloseForSheet`. */
const startClosing = (sheets: ActionSheetSlice) => {
  // With no active sheet this leaves null in place, so `openSheet` may call it when nothing is
  // open.
  sheets.animatingCloseForSheet ??= sheets.activeSheet;
};

/**
 * Closes a sheet only if it is the active one. A late request to close "A" therefore leaves "B"
 * open if "B" has replaced it.
 */
const closeSheet = (sheets: ActionSheetSlice, name: unknown) => {
  if (!name || name !== sheets.activeSheet) return;
  // Has to come before `activeSheet` is cleared, because it copies the name from there.
  startClosing(sheets);
  sheets.activeSheet = null;
};

/**
 * Opening "B" over "A" makes "B" active and, if no other sheet is closing, marks "A" as the one
 * that animates out.
 */
const openSheet = (sheets: ActionSheetSlice, name: string, context: unknown) => {
  // Replaced even when the sheet is already open, so a second request updates its context without
  // an animation. The contexts of other sheets are dropped.
  sheets.context = { [name]: context };
  if (sheets.activeSheet === name) return;
  startClosing(sheets);
  sheets.activeSheet = name;
};

/**
 * Handlers change the working copy that `editState` hands them and return nothing.
 */
const handlers = {
  LOGIN_EDIT_PHONE_NUMBER: ({ login }, { phoneNumber }) => {
    login.phoneNumber = phoneNumber;
  },
  LOGIN_EDIT_EMAIL: ({ login }, { email }) => {
    login.email = email;
  },
  LOGIN_RESET_VERIFY_CODE_PENDING: ({ login }) => {
    login.verifyCodePending = false;
  },
  "login/chooseLoginMethod": ({ login }, { method }) => {
    login.chosenLoginMethod = method;
    // Input and errors of the method chosen before must not carry over to the new one.
    login.verifyCodePending = false;
    login.loginLinkIsInvalid = false;
    login.email = "";
    login.phoneNumber = "";
  },
  FIRST_QUICK_MATCH_MSG_DISPLAYED: ({ appUser }) => {
    appUser.firstQuickMatch = false;
  },

  OPEN_ACTION_SHEET: ({ actionSheet }, { actionSheetName, context }) =>
    openSheet(actionSheet, actionSheetName, context),
  CLOSE_ACTION_SHEET: ({ actionSheet }, { actionSheetName }) => closeSheet(actionSheet, actionSheetName),
  // Passing the active name satisfies the check in `closeSheet`. With no sheet open the name is
  // null and nothing happens.
  CLOSE_ACTIVE_ACTION_SHEET: ({ actionSheet }) => closeSheet(actionSheet, actionSheet.activeSheet),
  CLOSE_ACTION_SHEET_ANIMATION_COMPLETED: ({ actionSheet }, { actionSheetName }) => {
    // The end of another sheet's animation must not clear the entry of the one still closing.
    if (actionSheet.animatingCloseForSheet === actionSheetName) actionSheet.animatingCloseForSheet = null;
  },

  "status/hideMaintenance": ({ locks }) => {
    locks.isGlobalMaintenance = false;
  },
  "status/showMaintenance": ({ locks }) => {
    locks.isGlobalMaintenance = true;
  },

  "settings/canOpenFacebook": ({ settings }, { canOpen }) => {
    settings.canOpenFacebook = canOpen;
  },
  "settings/canOpenInstagram": ({ settings }, { canOpen }) => {
    settings.canOpenInstagram = canOpen;
  },
  "settings/canOpenTikTok": ({ settings }, { canOpen }) => {
    settings.canOpenTikTok = canOpen;
  },
} satisfies { [Name in keyof Changes]?: (state: State, action: ChangeAction<Name>) => void };

export type RootChange = keyof typeof handlers;

export const rootReducer = (state: State, action: PlainAction): State => {
  // Looks at own keys only, so a type named like an inherited object method finds no handler.
  // Other actions get the same state object back, which counts as no change.
  if (!Object.hasOwn(handlers, action.type)) return state;
  const handle = handlers[action.type as RootChange] as (state: State, action: PlainAction) => void;
  return editState(state, (workingCopy) => handle(workingCopy, action));
};
