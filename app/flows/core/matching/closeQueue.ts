import { closeRoute, navigationRef } from "@/routes/navigationService";

type OpenRoutes = { routes: readonly { key?: string; name: string; state?: OpenRoutes }[] };

const findQueue = ({ routes }: OpenRoutes): string | undefined => {
  for (const { key, name, state } of routes) {
    const found = name === "IN_QUEUE" ? key : state && findQueue(state);
    if (found) return found;
  }
};

/** Takes the queue screen away, also from below the pop-up that tells why. */
export const closeQueue = () => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const key = state && findQueue(state);
  if (key) closeRoute(key);
};
