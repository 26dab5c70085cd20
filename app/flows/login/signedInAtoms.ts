/** What the rest of the app may know of the sign-in, and how the store moves it. */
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

/** Until then a signed-in user stays among the screens of the sign-in. */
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

/** For links and notifications that need an app which can be used. */
export const waitForLoggedInAndOnboarded = () => waitUntil(watchAtom(loggedInAndOnboardedAtom), Boolean);

/** Whether the steps of a new user cover the screens below them. */
export const isOnboardingShownAtom = atom(false);

/** Confetti for somebody who has just arrived. */
export const showNewLoginSuccessAtom = atom(false);

/** The store holds a signed-in user, as when somebody answers a call after their session was refused. */
export const sendOnSignedIn = () => {
  const isSigningIn = store.get(authServiceMachineAtom).matches("SIGNING_IN");
  store.set(authServiceMachineAtom, {
    type: "onSignedIn",
    userToken: getState().persistedAcrossUpdates.userToken ?? "",
  });
  // A sign-in of its own goes on with the steps of a new user.
  if (!isSigningIn && store.get(isSignedInAtom)) loginFlow.sendOnSignedIn();
};

/** The store has signed the user out. */
export const sendOnSignedOut = () => store.set(authServiceMachineAtom, { type: "onSignedOut" });

/** The server has said that another device is the account's active one. */
export const sendOnDeviceDeactivated = () => {
  // Gems that one of them offers can only be collected there now.
  if (store.get(isSignedInAtom)) dismissAllAlerts();
  store.set(authServiceMachineAtom, { type: "onDeviceDeactivated" });
  loginFlow.sendOnDeviceDeactivated();
};
