import { takeEvery } from "redux-saga/effects";
import type { ChangeAction } from "@/requests/request";
import { plainDuck } from "@/ducks/plainDuck";
import { saveConservativeAge } from "./conservativeAge";

const SET_AUTH_TOKENS = "login/setAuthTokens";

/** Stores the tokens, or deletes them if they are null. A user token that is undefined stays as it is. */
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
        // A user who has played in a browser has already entered an age there.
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
