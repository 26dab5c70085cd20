/** How the sign-in machines move between screens, and how they hear where the user is. */
import { CommonActions, StackActions } from "@react-navigation/native";
import { fromCallback } from "xstate";
import { canGoBack, navigationRef } from "@/routes/navigationService";
import { createEmitter } from "@/utils/createEmitter";
import type { LoginRouteName } from "./loginRouteNames";

export const getRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

const steps = createEmitter();
// Listeners given before there is a navigator stay when it is built anew.
navigationRef.addListener("state", () => steps.emit());

/** Opens a screen of the sign-in unless it shows already. Before there is a navigator the wish is dropped. */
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
 * Shows a screen as soon as there is a place for it: a machine decides on it while the signed-in app, or nothing
 * yet, is on the screen.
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

/** Tells once the screen that shows now has been closed: what was begun there has nobody left who waits for it. */
export const closedScreenWatcher = fromCallback<{ type: string }, void>(({ sendBack }) => {
  const key = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
  const look = () => {
    const isOpen = navigationRef.getRootState()?.routes.some((route) => route.key === key);
    if (key && !isOpen) sendBack({ type: "onScreenClosed" });
  };
  return steps.listen(look);
});

export type NavigationFinished = { type: "onNavigationFinished"; routeName: string };

/** Tells a machine where the user has arrived, as long as it wants to know. */
export const navigationSubscriber = fromCallback<NavigationFinished, { isListening: () => boolean }>(
  ({ input, sendBack }) => {
    const tell = () => {
      const routeName = getRouteName();
      if (routeName && input.isListening()) sendBack({ type: "onNavigationFinished", routeName });
    };
    return steps.listen(tell);
  },
);
