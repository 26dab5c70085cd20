/*
 * Maps the names of the account's actions to the fields that each carries; nothing of it exists at
 * run time. `request` takes the names of the first type and adds the status "RUN", while `change`
 * takes those of the second and adds no status. Null stands for no fields, so the name is passed
 * alone. Where every field is optional, as in `appUser/clientLogout`, the argument can be left out
 * too.
 */
import type { LoginMethod, LoginSlice, AuthInitialLinkParams } from "@/store/slices";

/** Signing in and out, and the data of the signed-in user. */
export type AccountRequests = {
  "appLoading/initializeApp": { delayDeprecationPopup?: boolean };
  "appUser/clientLogout": { loggedOutByUser?: boolean };
  /** Another device has become the account's active one. */
  "appUser/deactivateDevice": null;
  "appUser/listenForHalvoSocket": null;
  "appUser/verifyAccount": null;
  "authentication/serverLogout": null;
  FETCH_APPS_AND_USER_DETAILS: null;
  "locks/pollServer": null;
  "locks/publicPollServer": null;
  "transition/createTransition": { transition: string; duration: number };

  /** The older sign-in. */
  UPDATE_ACTIVE_DEVICE: null;
  "login/continueAsGuest": null;
  "login/fetchDeviceInfo": null;
  "login/finishConfirmAgeFlow": { conservativeBirthDate: string };
  "login/guestVerificationSuccess": { token: string };
  "login/linkRequestEmail": null;
  "login/linkVerifyEmail": null;
  "login/requestEmail": null;
  "login/requestPhoneCode": null;
  "login/requestUserToken": null;
  "login/resumeAuth": null;
  "login/toggleCaptcha": { visible: boolean };
  "login/verifyCaptcha": { captchaToken: string };
  "login/verifyEmail": null;
  "login/verifyGuest": null;
  "login/verifyPhone": null;
};

/**
 * A name must not stand among the requests as well: `Fields` looks it up in the intersection of
 * both, where null on one side and an object on the other give `never`.
 */
export type AccountChanges = {
  "appUser/abandonAccountVerificationWhileLoggedIn": null;
  "appUser/checkUserToken": { newUserToken?: string | null; email?: string };
  /** The account was deleted. */
  "appUser/forgetGuestDisplayName": null;
  "appUser/retrieveUserDetailsFailed": null;
  "appUser/updateDisplayName": { displayName: string };
  "status/hideMaintenance": null;
  "status/showMaintenance": null;
  "login/setAuthInitialLinkParams": { authInitialLinkParams: AuthInitialLinkParams };
  "login/setAuthTokens": {
    /**
     * Leaving a token out is not the same as null: the action then has no such key, and a reader
     * can tell the two apart.
     */
    deviceToken?: string | null;
    userToken?: string | null;
    userTokenFromPush?: string | null;
    /** The user has played in this device's browser before. */
    webTransitionSuccess?: boolean;
  };
  "login/setConservativeBirthDateLoaded": null;
  "login/setGooglePlayServicesMissing": null;

  /** The older sign-in. */
  LOGIN_EDIT_EMAIL: { email: string };
  LOGIN_EDIT_PHONE_NUMBER: { phoneNumber: string };
  LOGIN_RESET_VERIFY_CODE_PENDING: null;
  "login/chooseLoginMethod": { method: LoginMethod | null };
  "login/setConfirmAgeFlowStatus": {
    /**
     * Taken from the slice, so a status added there is accepted here too.
     */
    confirmAgeFlowStatus: LoginSlice["confirmAgeFlowStatus"];
    chosenLoginMethod?: LoginMethod | null;
  };
  "login/toggleChooseLoginMethod": { visible: boolean };
  "login/verifyGuestDeviceNotEligible": null;
};
