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

/** Puts the room on top of everything while the user is in one, and takes it away with all that lies above it. */
export const syncRoomRoute = () => {
  const state: NavigationState | undefined = isReady() ? navigationRef.getRootState() : undefined;
  // Nobody sees a room before the sign-in.
  if (!state?.routeNames.includes("ROOM")) return;
  const isInRoom = store.get(isInRoomAtom);
  const place = state.routes.findIndex(({ name }) => name === "ROOM");
  if (isInRoom === place >= 0) return;

  const uppermost = navigationRef.getCurrentRoute();
  const routes: Partial<Route>[] = isInRoom
    ? [...state.routes.map(withoutPopUps), { name: "ROOM" }]
    : state.routes.slice(0, place);
  navigationRef.resetRoot({ ...state, routes: routes as Route[], index: routes.length - 1 } as never);
  // The pop-up on top may just be telling the user why there is no room.
  if (!isInRoom && uppermost && uppermost.name in popUpComponents)
    navigate(uppermost.name as PopUpName, uppermost.params as never);
};

/**
 * The router calls `syncRoomRoute` too, after every move and whenever the navigator has been built anew: nobody must
 * be heard in a room that does not show.
 */
export const useRoomNavigation = () => {
  const isInRoom = useAtomValue(isInRoomAtom);
  useEffect(syncRoomRoute, [isInRoom]);
};
