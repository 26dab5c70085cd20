import type { State } from "@/store/initialState";

/** Until the first answer of the server, the store holds guesses: who saves them overwrites what the user has chosen. */
export const isAccountKnown = ({ entityCache }: State) => entityCache.apps.cacheTimestamp !== null;
