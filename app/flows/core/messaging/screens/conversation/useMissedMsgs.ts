import { useFocusEffect } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useRef } from "react";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { GroupWithPaginatedMsgsDocument } from "@/graphql/documents.generated";
import { mayPass } from "@/graphql/failures";
import { getClient } from "@/graphql/liveClient";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { onAppStateChange } from "@/platform/appState";
import type { PhoneAppState } from "@/platform/phone.types";
import { getsPushesInBackground } from "@/platform/platform";
import { useGroupQuery } from "../../useGroupQuery";
import { useGroupWithPaginatedMsgsQuery } from "../../useGroupWithPaginatedMsgsQuery";
import { fetchNewestMsgs } from "./fetchNewestMsgs";

/** Calls back when the app comes or goes, as long as the screen has the focus. */
const useScreenAppStateListener = (callback: (state: PhoneAppState) => void) => {
  const listener = useActionCallbackRef(callback);
  useFocusEffect(useCallback(() => onAppStateChange((state) => listener.current(state)), [listener]));
};

/** Leaves no gap after the known messages: the older ones would go, while somebody may be reading them. */
const fetchMissed = async (groupId: number) => {
  const { msgs } = useGroupWithPaginatedMsgsQuery.read({ groupId });
  try {
    const knownOrders = msgs.map(({ groupMsgOrder }) => groupMsgOrder);
    const groupById = await fetchNewestMsgs(groupId, knownOrders);
    getClient().writeQuery({
      query: GroupWithPaginatedMsgsDocument,
      variables: { groupId },
      data: { groupById },
    });
  } catch (err) {
    if (mayPass(err)) useGroupWithPaginatedMsgsQuery.refetch({ groupId });
  }
};

/** Fetches messages that no push has brought, because the app was in the background or had no connection. */
export const useMissedMsgs = (groupId: number | null) => {
  const lineReturns = useAtomValue(lineReturnsAtom);
  const knownReturns = useRef(lineReturns);

  useScreenAppStateListener((state) => {
    if (state !== "active" || !groupId) return;
    useGroupQuery.refetch({ id: groupId });
    if (!getsPushesInBackground()) void fetchMissed(groupId);
  });

  useEffect(() => {
    if (lineReturns === knownReturns.current) return;
    knownReturns.current = lineReturns;
    if (groupId) void fetchMissed(groupId);
  }, [lineReturns, groupId]);
};
