import { store } from "@/atoms/atomStore";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";

/** Milliseconds by the clock that quests run out by, whatever the phone's own says. */
export const getServerTime = () => Date.now() + store.get(serverTimeOffsetAtom);
