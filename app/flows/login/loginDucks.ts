/** Bookkeeping of the sign-in in the central state, and the ducks of the older sign-in, in their fixed order. */
import { takeEvery } from "redux-saga/effects";
import type { Duck } from "@/store/duck";
import { plainDuck } from "@/ducks/plainDuck";
import { publicPollServer } from "@/navigation/heartbeat/publicPollServer";
import type { AuthInitialLinkParams } from "@/store/slices";
import { saveConservativeAge } from "./conservativeAge";
import * as codes from "@/devTools/attic/olderLogin/olderCodeDucks";
import * as device from "@/devTools/attic/olderLogin/olderDeviceDucks";
import * as guest from "@/devTools/attic/olderLogin/olderGuestDucks";

const SET_AUTH_TOKENS = "login/setAuthTokens";

type AuthTokens = {
  deviceToken?: string | null;
  userToken?: string | null;
  userTokenFromPush?: string | null;
  /** The user has played in a browser before, on this device. */
  webTransitionSuccess?: boolean;
};

/** Stores the tokens that the server gave, or forgets them. A user token that is not named stays. */
export const setAuthTokens: Duck = {
  ...plainDuck<AuthTokens>({
    actionRootName: SET_AUTH_TOKENS,
    reducer: (state, { deviceToken, userToken, userTokenFromPush, webTransitionSuccess }) => {
      const stored = state.persistedAcrossUpdates;
      stored.deviceToken = deviceToken ?? null;
      if (userToken !== undefined) stored.userToken = userToken;
      if (userTokenFromPush !== undefined) stored.userTokenFromPush = userTokenFromPush;
      if (webTransitionSuccess) state.webTransitionSuccess = true;
    },
  }),
  saga: function* countAsOldEnough() {
    yield takeEvery(SET_AUTH_TOKENS, function* ({ webTransitionSuccess }: AuthTokens & { type: string }) {
      // Who has played in a browser was asked for the age there.
      if (webTransitionSuccess) yield saveConservativeAge("1899-01-01").catch(() => undefined);
    });
  },
};

export const setGooglePlayServicesMissing = plainDuck({
  actionRootName: "login/setGooglePlayServicesMissing",
  reducer: ({ login }) => {
    login.isGooglePlayServicesMissing = true;
  },
});

export const setConservativeBirthDateLoaded = plainDuck({
  actionRootName: "login/setConservativeBirthDateLoaded",
  reducer: ({ login }) => {
    login.conservativeBirthDateLoaded = true;
  },
});

export const setAuthInitialLinkParams = plainDuck<{ authInitialLinkParams: AuthInitialLinkParams }>({
  actionRootName: "login/setAuthInitialLinkParams",
  reducer: (state, { authInitialLinkParams }) => {
    state.authInitialLinkParams = authInitialLinkParams;
  },
});

export const loginDucks: Duck[] = [
  device.updateActiveDevice,
  codes.verifyPhone,
  guest.verifyGuest,
  guest.guestVerificationSuccess,
  guest.verifyGuestDeviceNotEligible,
  codes.requestPhoneCode,
  publicPollServer,
  device.requestUserToken,
  setAuthTokens,
  guest.continueAsGuest,
  guest.toggleCaptcha,
  guest.verifyCaptcha,
  guest.resumeAuth,
  setGooglePlayServicesMissing,
  device.fetchDeviceInfo,
  device.toggleChooseLoginMethod,
  codes.requestEmail,
  codes.verifyEmail,
  codes.linkRequestEmail,
  codes.linkVerifyEmail,
  setConservativeBirthDateLoaded,
  device.setConfirmAgeFlowStatus,
  device.finishConfirmAgeFlow,
  setAuthInitialLinkParams,
];
