/** The sign-in for the rest of the app: its state as atoms, and events from outside. */
import { atom } from "jotai/vanilla";
import { dismissAllAlerts } from "@/alerts/createAlert";
import { store, watchAtom } from "@/atoms/atomStore";
import { getState } from "@/store/liveStore";
import { waitUntil } from "@/utils/waitUntil";
import { authServiceMachineAtom } from "./auth/authService";
import { loginFlow, loginFlowMachineAtom } from "./loginFlow/loginFlow";

export const isSignedInAtom = atom((get) => get(authServiceMachineAtom).matches("SIGNED_IN"));
export const authorizedUserIdAtom = atom((get) => get(authServiceMachineAtom).context.userId);
/** Empty when the account has no e-mail address. */
export const authorizedUserEmailAtom = atom((get) => get(authServiceMachineAtom).context.email);

export const loginMachineInInitialStateAtom = atom((get) => get(loginFlowMachineAtom).matches("INITIAL"));
export const onboardingInProgressAtom = atom((get) => get(loginFlowMachineAtom).matches("ONBOARDING"));

/** Whether a signed-in user sees the app already. Until then they see the screens of the sign-in. */
export const shouldRenderCoreIfSignedInAtom = atom((get) => {
  const login = get(loginFlowMachineAtom);
  return (
    login.matches("INITIAL") ||
    login.matches({ ONBOARDING: "COMPLETE" }) ||
    login.matches({ ONBOARDING: "EXITING" })
  );
});

export const loggedInAndOnboardedAtom = atom(
  (get) => get(isSignedInAtom) && get(loginMachineInInitialStateAtom),
);

/** For links and notifications, which can only open a screen after the sign-in. */
export const waitForLoggedInAndOnboarded = () => waitUntil(watchAtom(loggedInAndOnboardedAtom), Boolean);

export const isOnboardingShownAtom = atom(false);

export const showNewLoginSuccessAtom = atom(false);

/** The store has signed the user in, for example because they answered a call after their session was refused. */
export const sendOnSignedIn = () => {
  const isSigningIn = store.get(authServiceMachineAtom).matches("SIGNING_IN");
  store.set(authServiceMachineAtom, {
    type: "onSignedIn",
    userToken: getState().persistedAcrossUpdates.userToken ?? "",
  });
  // A sign-in through the login flow must continue with the onboarding.
  if (!isSigningIn && store.get(isSignedInAtom)) loginFlow.sendOnSignedIn();
};

export const sendOnSignedOut = () => store.set(authServiceMachineAtom, { type: "onSignedOut" });

/** The server has said that another device is the account's active one. */
export const sendOnDeviceDeactivated = () => {
  // An alert may offer gems, which the user can now only collect on the other device.
  if (store.get(isSignedInAtom)) dismissAllAlerts();
  store.set(authServiceMachineAtom, { type: "onDeviceDeactivated" });
  loginFlow.sendOnDeviceDeactivated();
};
