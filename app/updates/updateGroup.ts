import { useAtom } from "jotai";
import { storedAtom } from "@/atoms/persistedStore";

/** The updates that a tester's phone gets. Empty for the regular ones, undefined until it has been read. */
export const updateGroupAtom = storedAtom("updateGroup", "");

export const useUpdateGroup = () => useAtom(updateGroupAtom);
