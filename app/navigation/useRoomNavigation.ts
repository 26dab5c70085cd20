import type { NavigationState, PartialState } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { store } from "@/atoms/atomStore";
import { isReady, navigate, navigationRef } from "@/routes/navigationService";
import { isPopUpScreen } from "@/routes/isPopUpScreen";
import { popUpComponents } from "./popUpComponents";
import type { PopUpName } from "@/routes/routes";

type Route = NavigationState["routes"][number];

const withoutPopUps = (route: Route): Route => {
  if (route.name !== "TOP_LEVEL" || !route.state) return route;
  const routes = route.state.routes.filter(({ name }) => !isPopUpScreen(name));
  return {
    ...route,
    state: { ...route.state, routes, index: routes.length - 1 } as PartialState<NavigationState>,
  };
};

/** Opens the room above everything when the user is in one, and closes it with all screens above it afterwards. */
export const syncRoomRoute = () => {
  const state: NavigationState | undefined = isReady() ? navigationRef.getRootState() : undefined;
  // Before the sign-in there is no route for a room.
  if (!state?.routeNames.includes("ROOM")) return;
  const isInRoom = store.get(isInRoomAtom);
  const place = state.routes.findIndex(({ name }) => name === "ROOM");
  if (isInRoom === place >= 0) return;

  const uppermost = navigationRef.getCurrentRoute();
  const routes: Partial<Route>[] = isInRoom
    ? [...state.routes.map(withoutPopUps), { name: "ROOM" }]
    : state.routes.slice(0, place);
  navigationRef.resetRoot({ ...state, routes: routes as Route[], index: routes.length - 1 } as never);
  // Opens the uppermost pop-up again: it may be the one that tells why the room has ended.
  if (!isInRoom && uppermost && uppermost.name in popUpComponents)
    navigate(uppermost.name as PopUpName, uppermost.params as never);
};

/**
 * The router also calls `syncRoomRoute`, after each change of route and each time the navigator is mounted: a user who
 * can be heard in a room must always see that room.
 */
export const useRoomNavigation = () => {
  const isInRoom = useAtomValue(isInRoomAtom);
  useEffect(syncRoomRoute, [isInRoom]);
};
