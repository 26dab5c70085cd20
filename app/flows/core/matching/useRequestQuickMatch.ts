import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback } from "react";
import { dispatch, request } from "@/requests/request";
import type { GameRequests } from "@/requests/gameRequests";
import type { RootStackParams } from "@/routes/routes";

/** Puts the queue in the place of the screen that asks, whatever lies above it, and begins the search. */
export const useRequestQuickMatch = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const { key } = useRoute();
  const requestQuickMatch = useCallback(
    (search: GameRequests["quickMatch/request"]) => {
      const { key: target, routes } = navigation.getState();
      // A second tap comes from a screen that is leaving.
      if (!routes.some((route) => route.key === key)) return;
      // First, so that a refusal finds the queue and can take it away.
      navigation.dispatch({ ...StackActions.replace("IN_QUEUE"), source: key, target });
      dispatch(request("quickMatch/request", search));
    },
    [key, navigation],
  );
  return { requestQuickMatch };
};
