/** The sign-in requests of the REST API. None is repeated after a failure. */
import { WENDLE_CONFIG } from "@/config/stage";
import { restApi } from "@/api/restApi";
import { getUserToken, rememberUser, UserLeft } from "@/api/userLeft";
import { reasonOf } from "@/utils/Failure";
import type { AuthTokens } from "./authContext";
import { findServerReason, type FailureReason } from "./failureReason";

/** The link that opened the app, or that led to its installation. */
export type InitialLink = { url: string | null; installReferrer: string | null; install: boolean | null };

type DeviceRegion = { deviceCountry: string; deviceLanguageCode: string | null };
type DeviceAccess = { deviceToken: string; deviceId: string };
type UserAccess = { userToken: string; deviceId: string; deviceLanguageCode?: string };

type RefusedRecord = { msg?: string; err?: { err?: { err?: unknown } } };

/** The server's error text, which contains error codes in brackets. Empty if there was no answer. */
export const getRefusalText = (failure: unknown): string => {
  const text = (failure as RefusedRecord | undefined)?.err?.err?.err;
  return typeof text === "string" ? text : "";
};

export const getReason = (failure: unknown): FailureReason => {
  const serverText = getRefusalText(failure);
  if (serverText) return findServerReason(serverText);
  return reasonOf(failure) === "NO_CONNECTION" ? "NO_CONNECTION" : "NO_ANSWER";
};

const isConnectionLost = (failure: unknown) =>
  failure instanceof TypeError || (failure as RefusedRecord | undefined)?.msg === "REQUEST_TIMED_OUT";

/** Fails with the reason "NO_CONNECTION" if the server was not reached. */
const call = async (method: "POST" | "PUT", path: string, token: string | null, body: object) => {
  const isForUser = token !== null && token === getUserToken();
  const hasUserLeft = rememberUser();
  try {
    const answer = await restApi(path, token, method, body);
    if (isForUser && hasUserLeft()) throw new UserLeft();
    return answer;
  } catch (failure) {
    throw isConnectionLost(failure)
      ? Object.assign(new TypeError("Network request failed"), { reason: "NO_CONNECTION" })
      : failure;
  }
};

const describeLink = (link?: InitialLink | null) => ({
  initialLinkUrl: link?.url ?? null,
  initialLinkInstallReferrer: link?.installReferrer ?? null,
  initialLinkInstall: link?.install ?? null,
});

const appStage = WENDLE_CONFIG.APP_STAGE;

export const requestAuthTokenWithAppCheck = ({
  appCheckToken,
  deviceId,
  pushToken,
  deviceCountry,
  deviceLanguageCode,
}: DeviceRegion & { appCheckToken: string; deviceId: string; pushToken: string }): Promise<AuthTokens> =>
  call("POST", "/public/request-auth-token-with-app-check", null, {
    appCheckToken,
    deviceId,
    pushToken,
    appStage,
    deviceCountry,
    deviceLanguageCode,
  });

export const requestAuthToken = ({
  deviceId,
  pushToken,
  deviceCountry,
  deviceLanguageCode,
  authInitialLinkParams,
}: DeviceRegion & {
  deviceId: string;
  pushToken: string;
  authInitialLinkParams?: InitialLink | null;
}): Promise<unknown> =>
  call("POST", "/public/request-auth-token", null, {
    deviceId,
    pushToken,
    appStage,
    deviceCountry,
    deviceLanguageCode,
    ...describeLink(authInitialLinkParams),
  });

export const requestVerificationEmail = async ({
  deviceToken,
  email,
  deviceId,
  deviceLanguageCode,
}: DeviceAccess & { email: string; deviceLanguageCode: string | null }): Promise<void> => {
  await call("POST", "/public-client/verify-email", deviceToken, { email, deviceId, deviceLanguageCode });
};

export const submitVerificationCode = ({
  deviceToken,
  code,
  deviceId,
  email,
}: DeviceAccess & { code: string; email: string }): Promise<{ token?: string }> =>
  call("PUT", "/public-client/verify-email", deviceToken, {
    code,
    deviceId,
    email,
    appStage,
    useNewOnboarding: true,
  });

export const requestVerificationGuest = ({
  deviceToken,
  deviceId,
  deviceCountry,
  deviceLanguageCode,
  pushToken,
  authInitialLinkParams,
}: DeviceAccess & DeviceRegion & { pushToken: string; authInitialLinkParams?: InitialLink | null }): Promise<{
  token?: string;
}> =>
  call("POST", "/public-client/verify-guest-user", deviceToken, {
    deviceId,
    deviceCountry,
    deviceLanguageCode,
    pushToken,
    appStage,
    ...describeLink(authInitialLinkParams),
    useNewOnboarding: true,
  });

export const updateActiveDevice = async ({
  userToken,
  newDeviceId,
}: {
  userToken: string;
  newDeviceId: string;
}): Promise<void> => {
  await call("POST", "/client/update-active-device", userToken, { newDeviceId });
};

export const requestLinkingCode = async ({
  userToken,
  email,
  deviceId,
  deviceLanguageCode,
  deviceToken,
}: UserAccess & { email: string; deviceToken: string }): Promise<void> => {
  await call("POST", "/client/link-email-to-account", userToken, {
    email,
    deviceId,
    deviceLanguageCode,
    deviceToken,
  });
};

export const submitLinkEmailCode = async ({
  userToken,
  deviceId,
  deviceLanguageCode,
  email,
  code,
}: UserAccess & { email: string; code: string }): Promise<void> => {
  await call("PUT", "/client/link-email-to-account", userToken, {
    deviceId,
    deviceLanguageCode,
    email,
    code,
    appStage,
  });
};
