import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { store } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import type { NavigationRoute } from "@/store/slices";
import type { RootStackParams, TabName } from "./routes";

type NestedState = { index?: number; routes: NavigationRoute[] };

const stateOf = (route: NavigationRoute | undefined) => route?.state as NestedState | undefined;

export const appRouteSelector = ({ appUser }: State): "CORE" | "LOGIN" =>
  appUser.loginStatus === "LOGGED_IN" ? "CORE" : "LOGIN";

/** "ROOM" in a room, otherwise the uppermost screen of the signed-in app. */
export const getCurrentRoute = ({ navigation }: State): string | null => {
  if (store.get(isInRoomAtom)) return "ROOM";
  return stateOf(navigation[0])?.routes.at(-1)?.name ?? null;
};

/** Whether the user sees the tabs, with no other screen above them. */
export const isInCoreRoute = (state: State): boolean => {
  const routes = stateOf(state.navigation[0])?.routes ?? [];
  return (
    state.navigation.length <= 1 &&
    appRouteSelector(state) === "CORE" &&
    routes.length === 1 &&
    routes[0]!.name === "CORE"
  );
};

/** Whether a screen of the signed-in app is open, perhaps below others. */
export const isScreenOpen = ({ navigation }: State, screen: keyof RootStackParams): boolean =>
  stateOf(navigation[0])?.routes.some(({ name }) => name === screen) ?? false;

export const getCurrentTab = (state: State): TabName | null => {
  if (!isInCoreRoute(state)) return null;
  const tabs = stateOf(stateOf(state.navigation[0])!.routes[0]);
  return (tabs?.routes[tabs.index ?? 0]?.name ?? "GAMES_TAB") as TabName;
};
