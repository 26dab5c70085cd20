import { getHost, httpAddress } from "@/config/stage";
import { requestJson } from "@/ducks/rest/requestJson";
import { dispatch } from "@/store/liveStore";
import { getDeviceId } from "@/utils/getDeviceId";

const ask = async <Answer>(path: string, token: string | null): Promise<Answer> => {
  const { isOk, json } = await requestJson(httpAddress(getHost("api"), `/v1${path}`), {
    token,
    method: "POST",
    body: JSON.stringify({ deviceId: getDeviceId(), useNewOnboarding: true }),
  });
  if (!isOk) throw new Error("The server did not let the guest in");
  return json as Answer;
};

/** Signs in as the guest of this phone. */
export const continueAsGuest = async () => {
  const { deviceToken } = await ask<{ deviceToken: string }>(
    "/public/request-auth-token-with-app-check",
    null,
  );
  const { token } = await ask<{ token: string }>("/public-client/verify-guest-user", deviceToken);
  dispatch({ type: "login/setAuthTokens", deviceToken, userToken: token });
  dispatch({ type: "appUser/checkUserToken", newUserToken: token });
  dispatch({ type: "appLoading/initializeApp", status: "RUN" });
};
