import { useAtomValue } from "jotai";
import { useEffect, useRef } from "react";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { getsPushesInBackground } from "@/platform/platform";
import { useGroupQuery } from "../../useGroupQuery";
import { useGroupWithPaginatedMsgsQuery } from "../../useGroupWithPaginatedMsgsQuery";
import { useScreenAppStateListener } from "./useScreenAppStateListener";

/** Fetches what no push has brought: while the app was away, or while there was no line. */
export const useMissedMsgs = (groupId: number | null) => {
  const lineReturns = useAtomValue(lineReturnsAtom);
  const knownReturns = useRef(lineReturns);

  useScreenAppStateListener((state) => {
    if (state !== "active" || !groupId) return;
    useGroupQuery.refetch({ id: groupId });
    if (!getsPushesInBackground()) useGroupWithPaginatedMsgsQuery.refetch({ groupId });
  });

  useEffect(() => {
    if (lineReturns === knownReturns.current) return;
    knownReturns.current = lineReturns;
    useGroupWithPaginatedMsgsQuery.refetch({ groupId });
  }, [lineReturns, groupId]);
};
