import { useEffect } from "react";
import { store } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { useQuestsQuery } from "@/flows/core/gems/quests/useQuestsQuery";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { onAppStateChange } from "@/platform/appState";
import { getsPushesInBackground } from "@/platform/platform";

const fetchNews = () => {
  useFriendsAndGroupsQuery.refetch({});
  useGemsAndPurchasesQuery.refetch({});
  useQuestsQuery.refetch({});
};

/**
 * Pushes tell the app of new messages, gems and finished quests. This fetches them when pushes may have been missed:
 * after a lost connection, and after a time in the background on phones that deliver no pushes there.
 */
export const useMissedNews = () => {
  useEffect(() => store.sub(lineReturnsAtom, fetchNews), []);
  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === "active" && !getsPushesInBackground()) fetchNews();
      }),
    [],
  );
};
