import { useFocusEffect } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useRef } from "react";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { onAppStateChange } from "@/platform/appState";
import type { PhoneAppState } from "@/platform/phone.types";
import { getsPushesInBackground } from "@/platform/platform";
import { useGroupQuery } from "../../useGroupQuery";
import { useGroupWithPaginatedMsgsQuery } from "../../useGroupWithPaginatedMsgsQuery";

/** Calls back when the app comes or goes, as long as the screen has the focus. */
const useScreenAppStateListener = (callback: (state: PhoneAppState) => void) => {
  const listener = useActionCallbackRef(callback);
  useFocusEffect(useCallback(() => onAppStateChange((state) => listener.current(state)), [listener]));
};

/** Fetches messages that no push has brought, because the app was in the background or had no connection. */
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
