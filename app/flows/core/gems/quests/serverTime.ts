import { store } from "@/atoms/atomStore";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";

/** The time by the server's clock, in milliseconds. Quests expire by it, and the phone's clock may be wrong. */
export const getServerTime = () => Date.now() + store.get(serverTimeOffsetAtom);
