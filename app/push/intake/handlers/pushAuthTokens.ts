import { put, select } from "redux-saga/effects";
import { authService } from "@/flows/login/auth/authService";
import { change, request } from "@/requests/request";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PushPayloads } from "../pushPayloads";

/** Takes the tokens that the server sends by push instead of in its answer. */
export function* pushAuthTokens({
  deviceToken,
  userToken,
  webTransitionSuccess,
}: PushPayloads["PUSH_AUTH_TOKEN"]): Saga {
  yield put(
    change("login/setAuthTokens", { deviceToken, userTokenFromPush: userToken, webTransitionSuccess }),
  );
  authService.sendOnPushTokenReceived({ deviceToken, userToken, webTransitionSuccess });

  const { login }: State = yield select();
  if (login.guestStatus !== "REQUESTING_GUEST_LOGIN" || !login.isCaptchaVisible) return;
  // A guest who waits at the captcha needs it no longer.
  yield put(request("login/toggleCaptcha", { visible: false }));
  yield put(request("login/continueAsGuest"));
}
