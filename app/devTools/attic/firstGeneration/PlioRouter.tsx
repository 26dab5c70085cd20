/*
 * Shows the view that belongs to the route which `routeSelector` reads from the store.
 */
import { useMemo, type ReactNode } from "react";
import { LockedView } from "@/componentsCore/gate/LockedView";
import type { State } from "@/store/initialState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { ActionSheet } from "./ActionSheet";
import { MissingRoute } from "./MissingRoute";

export const routeViews = { ActionSheet, LockedView, MissingRoute };

type PlioRouterProps = {
  routes: Record<string, (() => ReactNode) | undefined>;
  routeSelector: (state: State) => string;
};

export const PlioRouter = ({ routes, routeSelector }: PlioRouterProps) => {
  const route = useTypedSelector(routeSelector);
  // An unknown route and a view that returns null both end in `MissingRoute`. A new `routes`
  // object on each render would defeat the memo.
  return useMemo(() => routes[route]?.() || <MissingRoute />, [route, routes]);
};
