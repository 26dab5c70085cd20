/** Bookkeeping of the sign-in in the central state. */
import { takeEvery } from "redux-saga/effects";
import type { ChangeAction } from "@/requests/request";
import { plainDuck } from "@/ducks/plainDuck";
import { saveConservativeAge } from "./conservativeAge";

const SET_AUTH_TOKENS = "login/setAuthTokens";

/** Stores the tokens that the server gave, or forgets them. A user token that is not named stays. */
export const setAuthTokens = {
  ...plainDuck({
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
    yield takeEvery(
      SET_AUTH_TOKENS,
      function* ({ webTransitionSuccess }: ChangeAction<typeof SET_AUTH_TOKENS>) {
        // Who has played in a browser was asked for the age there.
        if (webTransitionSuccess) yield saveConservativeAge("1899-01-01").catch(() => undefined);
      },
    );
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

export const setAuthInitialLinkParams = plainDuck({
  actionRootName: "login/setAuthInitialLinkParams",
  reducer: (state, { authInitialLinkParams }) => {
    state.authInitialLinkParams = authInitialLinkParams;
  },
});
