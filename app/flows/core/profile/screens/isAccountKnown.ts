import type { State } from "@/store/initialState";

/** Until the server's first answer, the store has only default values. Saving them would overwrite the user's own. */
export const isAccountKnown = ({ entityCache }: State) => entityCache.apps.cacheTimestamp !== null;
