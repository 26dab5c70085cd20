/** The auth machine's steps that need the phone's services or the central store. `authClient.ts` has its requests. */
import { getUserIdOfToken } from "@/api/userToken";
import { change, dispatch, request } from "@/requests/request";
import { getAttestationToken } from "@/platform/attestation";
import { getRegionCode } from "@/platform/deviceFacts";
import { getPushToken } from "@/platform/pushMessaging";
import { getState, watchedState } from "@/store/liveStore";
import { getPreferredDeviceLanguage } from "@/translation/languageChoice";
import { getDeviceId } from "@/platform/getDeviceId";
import { waitUntil } from "@/utils/waitUntil";
import type { InitialLink } from "./authClient";

const LONGEST_ANSWER_MS = 10_000;

/** Some phones never answer, for example without a connection: the sign-in must then go on. */
const inTime = <Answer>(answer: Promise<Answer>): Promise<Answer> => {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error("The phone does not answer")), LONGEST_ANSWER_MS);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
};

export const getFirebaseMessagingToken = async () => ({ firebaseToken: await inTime(getPushToken()) });

export const getAppCheckToken = () => inTime(getAttestationToken());

export const getDeviceInfo = () => ({
  deviceCountry: getRegionCode() ?? "",
  deviceLanguageCode: getPreferredDeviceLanguage(),
  deviceId: getDeviceId(),
});

export const readInitialLink = (): InitialLink => {
  const { initialLinkUrl, initialLinkInstall, initialLinkInstallReferrer } =
    getState().persistedAcrossUpdates;
  return { url: initialLinkUrl, install: initialLinkInstall, installReferrer: initialLinkInstallReferrer };
};

type Credentials = { userToken: string; email: string };

/** Gives the token to the store, which then loads the user's data. */
export const setLegacyLoggedIn = ({ userToken, email }: Credentials) => {
  dispatch(change("appUser/checkUserToken", { newUserToken: userToken, email }));
  dispatch(request("appLoading/initializeApp"));
};

/** Fails if the store could not sign the user out. */
export const legacySigningOut = async () => {
  let hasStarted = false;
  const { appUser } = await waitUntil(
    watchedState,
    ({ login }) => {
      hasStarted ||= login.isClientLoggingOut;
      return hasStarted && !login.isClientLoggingOut;
    },
    { begin: () => void dispatch(request("appUser/clientLogout")) },
  );
  if (appUser.loginStatus !== "LOGGED_OUT") throw new Error("The store did not sign out");
};

/** After a refused session, the token, the cache and the state of another user may still be there. */
const isSomebodyElseLeft = (userToken: string) => {
  const userId = getUserIdOfToken(getState().persistedAcrossUpdates.userToken);
  return userId !== null && userId !== getUserIdOfToken(userToken);
};

export const legacySigningIn = async (credentials: Credentials) => {
  if (isSomebodyElseLeft(credentials.userToken)) await legacySigningOut();
  setLegacyLoggedIn(credentials);
  const { loginStatus } = getState().appUser;
  if (loginStatus !== "LOGGED_IN" && loginStatus !== "INACTIVE_DEVICE")
    throw new Error(`Unexpected state found during legacySiginingIn - ${loginStatus}`);
};
