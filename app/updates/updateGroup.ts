import { useAtom } from "jotai";
import { storedAtom } from "@/atoms/persistedStore";

/** The stream of updates that a tester's phone follows; empty for the regular one, undefined until it has been read. */
export const updateGroupAtom = storedAtom("updateGroup", "");

export const useUpdateGroup = () => useAtom(updateGroupAtom);
