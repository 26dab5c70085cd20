/** Shared by the ducks of the older sign-in. They still work, but the app signs in with its state machines. */
import { call, put, select } from "redux-saga/effects";
import { change, request } from "@/requests/request";
import { WENDLE_CONFIG } from "@/config/stage";
import type { Saga } from "@/store/duck";
import { waitFor } from "@/ducks/effects/waitFor";
import { logAnything } from "@/logging/logAnything";
import { getRegionCode } from "@/platform/deviceFacts";
import type { State } from "@/store/initialState";
import { getPreferredDeviceLanguage } from "@/translation/languageChoice";
import { msg } from "@/translation/tr";
import { getDeviceId } from "@/platform/getDeviceId";

export const connectionAlert = msg("Internet issues. Check internet and try again? 😄");

export const logLoginFlow = (step: string) => logAnything("INFO", { action: "auth/loginFlow", msg: step });

export const languageFields = () => ({
  deviceId: getDeviceId(),
  deviceLanguageCode: getPreferredDeviceLanguage(),
});

export const stageFields = () => ({ ...languageFields(), appStage: WENDLE_CONFIG.APP_STAGE });

/** Waits for the phone's push token, because the server may answer by push. */
export function* getDeviceFields(): Saga<Record<string, unknown>> {
  yield call(waitFor, ({ persistedAcrossUpdates }: State) => persistedAcrossUpdates.pushToken);
  const { persistedAcrossUpdates }: State = yield select();
  return {
    ...stageFields(),
    pushToken: persistedAcrossUpdates.pushToken,
    deviceCountry: getRegionCode(),
  };
}

/** Waits until the app knows whether a link has opened it, and which one. */
export function* getInitialLinkFields(): Saga<Record<string, unknown>> {
  yield call(waitFor, ({ authInitialLinkParams }: State) => authInitialLinkParams !== null);
  const { authInitialLinkParams }: State = yield select();
  const { url = null, installReferrer = null, install = null } = authInitialLinkParams || {};
  return {
    initialLinkUrl: url,
    initialLinkInstallReferrer: installReferrer,
    initialLinkInstall: install,
  };
}

export function* loadAndCelebrate(delayDeprecationPopup?: true): Saga {
  yield put(request("appLoading/initializeApp", { ...(delayDeprecationPopup && { delayDeprecationPopup }) }));
  yield put(request("transition/createTransition", { duration: 2500, transition: "LOGIN_SUCCESS" }));
}

export function* completeSignIn(newUserToken: string, delayDeprecationPopup?: true): Saga {
  yield put(change("appUser/checkUserToken", { newUserToken }));
  yield* loadAndCelebrate(delayDeprecationPopup);
}
