/**
 * Navigation for code outside of screens. Calls that come before the navigator is mounted, or while it is being
 * replaced, wait until it is ready.
 */
import { CommonActions, createNavigationContainerRef, StackActions } from "@react-navigation/native";
import type { NavigationAction, NavigationState } from "@react-navigation/native";
import { change, dispatch as dispatchToStore } from "@/requests/request";
import { logAnything } from "@/logging/logAnything";
import { hideLaunchScreen } from "@/platform/launchScreen";
import type { NavigationRoute } from "@/store/slices";
import type { ParamsOf, RouteName, RouteParams } from "./routes";
import type { UserJourney } from "@/requests/userJourney";
import { createEmitter } from "@/utils/createEmitter";

export const navigationRef = createNavigationContainerRef<RouteParams>();

/** The last known state. The navigator starts with it when it is mounted again, such as after a lock. */
export let initialNavigationState: NavigationState | undefined;

const pendingCalls: (() => void)[] = [];

const whenReady = (call: () => void) => {
  if (navigationRef.isReady()) call();
  else pendingCalls.push(call);
};

/** Adds `pop` to the parameters for nested stacks, so that these also go back to a route that is already open. */
const returningInside = (params?: object): object | undefined =>
  params && "screen" in params && typeof params.screen === "string"
    ? {
        ...params,
        ...("params" in params && { params: returningInside(params.params as object | undefined) }),
        pop: true,
      }
    : params;

/** Opens a route, or goes back to it if it is already open below the current one. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) =>
  whenReady(() =>
    navigationRef.dispatch(CommonActions.navigate(name, returningInside(params), { pop: true })),
  );

/** For routes of the outermost stack, mainly "ROOM". */
export const navigateTop = navigate;

export const canGoBack = () => navigationRef.isReady() && navigationRef.canGoBack();

export const isReady = () => navigationRef.isReady();

export const goBack = () =>
  whenReady(() => {
    if (canGoBack()) navigationRef.goBack();
  });

type OpenRoute = { key?: string; state?: OpenRoutes };
type OpenRoutes = { key?: string; routes: readonly OpenRoute[] };

const isWithin = (route: OpenRoute, key: string): boolean =>
  route.key === key || Boolean(route.state?.routes.some((inner) => isWithin(inner, key)));

/** Finds the route to close. A stack cannot lose its first route, so in place of that the whole stack is closed. */
const findPlace = (
  { key: target, routes }: OpenRoutes,
  key: string,
): { source?: string; target?: string } | undefined => {
  const route = routes.find((each) => isWithin(each, key));
  const inner = route?.state && findPlace(route.state, key);
  return inner ?? (route && route !== routes[0] ? { source: route.key, target } : undefined);
};

/** Closes a route wherever it is by now. Routes that have opened above it stay. */
export const closeRoute = (key: string) => {
  const routes = navigationRef.isReady() && navigationRef.getRootState();
  const place = routes && findPlace(routes, key);
  if (place) navigationRef.dispatch({ ...StackActions.pop(), ...place });
};

const getCurrentKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** For the step after a slow answer: `go` does nothing if the user has left the current screen by then. */
export const ifStillHere = (go: () => void) => {
  const key = getCurrentKey();
  return () => {
    if (getCurrentKey() === key) go();
  };
};

/** Opens a route instead of the current one. */
export const replace = <Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) =>
  whenReady(() => navigationRef.dispatch(StackActions.replace(name, params)));

export const dispatch = (action: NavigationAction) => whenReady(() => navigationRef.dispatch(action));

type ScreenEvents = {
  IN_QUEUE: { action: "DISMISS" } | { action: "CHOOSE_MATCHING_GAMES"; userJourney: UserJourney };
};

const screenEvents = { IN_QUEUE: createEmitter<[event: ScreenEvents["IN_QUEUE"]]>() };

export const screenEventEmitter = {
  emit: <Name extends keyof ScreenEvents>(name: Name, event: ScreenEvents[Name]) =>
    whenReady(() => screenEvents[name].emit(event)),
  addListener: <Name extends keyof ScreenEvents>(name: Name, hear: (event: ScreenEvents[Name]) => void) =>
    screenEvents[name].listen(hear),
};

type LoggedRoute = { name: string; params?: object; index?: number; routes?: LoggedRoute[] };

const toLoggedRoute = ({ name, params, state }: NavigationRoute): LoggedRoute => {
  const { index, routes = [] } = (state ?? {}) as { index?: number; routes?: NavigationRoute[] };
  return {
    name,
    params,
    ...(index !== undefined && { index }),
    ...(routes.length > 0 && { routes: routes.map(toLoggedRoute) }),
  };
};

/**
 * Removes the parameters with which a nested stack was opened. A new navigator would follow them again, and leave the
 * screen that the user has reached since.
 */
const withoutWaysIn = <State extends { routes: readonly object[] }>(state: State): State => ({
  ...state,
  routes: state.routes.map((route: { params?: object; state?: State }) => {
    if (!route.state) return route;
    const {
      screen: _screen,
      params: _params,
      pop: _pop,
      ...params
    } = (route.params ?? {}) as Partial<Record<string, unknown>>;
    return { ...route, params, state: withoutWaysIn(route.state) };
  }),
});

export const onNavigationStateChange = (state: NavigationState | undefined) => {
  initialNavigationState = state && withoutWaysIn(state);
  const navigationRoutes: NavigationRoute[] = state?.routes ?? [];
  const info = navigationRoutes.map(toLoggedRoute);
  logAnything("INFO", { action: "NAVIGATION", msg: "STATE_CHANGE", info });
  dispatchToStore(change("navigation/setNavigationState", { navigationRoutes }));
};

export const onNavigationReady = () => {
  while (pendingCalls.length > 0) pendingCalls.shift()!();
  onNavigationStateChange(navigationRef.getRootState());
  void hideLaunchScreen().catch(() => undefined);
};
