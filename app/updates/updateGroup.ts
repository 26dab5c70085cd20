import { useAtomValue, useSetAtom } from "jotai";
import { unwrap } from "jotai/utils";
import { storedAtom } from "@/atoms/persistedStore";

/** The stream of updates that a tester's phone follows; empty for the regular one. */
export const updateGroupAtom = storedAtom("updateGroup", "");

/** Undefined until it has been read from the device. */
export const knownUpdateGroupAtom = unwrap(updateGroupAtom);

export const useUpdateGroup = () =>
  [useAtomValue(knownUpdateGroupAtom), useSetAtom(updateGroupAtom)] as const;
