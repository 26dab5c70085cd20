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

/** Unread messages, gems and finished quests are told by push: what no push could bring is asked for. */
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
