/** Lets the sign-in machines open screens, and tells them which screen the user is on. */
import { CommonActions, StackActions } from "@react-navigation/native";
import { fromCallback } from "xstate";
import { canGoBack, navigationRef } from "@/routes/navigationService";
import { createEmitter } from "@/utils/createEmitter";
import type { LoginRouteName } from "./loginRouteNames";

export const getRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

const steps = createEmitter();
// A listener added this early also stays when the navigator is replaced by a new one.
navigationRef.addListener("state", () => steps.emit());

/** Opens a screen of the sign-in, unless it is shown already. Does nothing before there is a navigator. */
export const showLoginScreen = (routeName: LoginRouteName) => {
  if (navigationRef.isReady() && getRouteName() !== routeName)
    navigationRef.dispatch(CommonActions.navigate(routeName, undefined, { pop: true }));
};

export const navigateBack = () => {
  if (canGoBack()) navigationRef.goBack();
};

export const popToTop = () => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop());
};

/**
 * Opens a screen of the sign-in as soon as its route exists: while the signed-in app is shown, or before there is a
 * navigator, it does not.
 */
export const routeOpener = fromCallback<{ type: string }, LoginRouteName>(({ input: routeName }) => {
  const open = () => {
    if (!navigationRef.isReady() || !navigationRef.getRootState()?.routeNames.includes(routeName)) return;
    stop();
    showLoginScreen(routeName);
  };
  const stop = steps.listen(open);
  open();
  return stop;
});

/** Sends `onScreenClosed` when the current screen has closed: the user no longer waits for what it has started. */
export const closedScreenWatcher = fromCallback<{ type: string }, void>(({ sendBack }) => {
  const key = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
  const look = () => {
    const isOpen = navigationRef.getRootState()?.routes.some((route) => route.key === key);
    if (key && !isOpen) sendBack({ type: "onScreenClosed" });
  };
  return steps.listen(look);
});

export type NavigationFinished = { type: "onNavigationFinished"; routeName: string };

/** Sends the name of each new screen to the machine, while `isListening` is true. */
export const navigationSubscriber = fromCallback<NavigationFinished, { isListening: () => boolean }>(
  ({ input, sendBack }) => {
    const tell = () => {
      const routeName = getRouteName();
      if (routeName && input.isListening()) sendBack({ type: "onNavigationFinished", routeName });
    };
    return steps.listen(tell);
  },
);
