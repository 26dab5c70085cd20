/*
 * Finds the queue screen by a depth-first search through the nested navigators and closes it by
 * its key. Nothing happens if navigation is not ready or no such screen is open.
 */
import { closeRoute, navigationRef } from "@/routes/navigationService";

type OpenRoutes = { routes: readonly { key?: string; name: string; state?: OpenRoutes }[] };

const findQueue = ({ routes }: OpenRoutes): string | undefined => {
  for (const { key, name, state } of routes) {
    const found = name === "IN_QUEUE" ? key : state && findQueue(state);
    if (found) return found;
  }
};

/** Removes the queue screen, even if a pop-up lies above it. */
export const closeQueue = () => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const key = state && findQueue(state);
  if (key) closeRoute(key);
};
