import { StackActions, useNavigation, useRoute } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback } from "react";
import { dispatch, request } from "@/requests/request";
import type { GameRequests } from "@/requests/gameRequests";
import type { RootStackParams } from "@/routes/routes";

/** Replaces the current screen by the queue, even if something lies above it, and starts the search. */
export const useRequestQuickMatch = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const { key } = useRoute();
  const requestQuickMatch = useCallback(
    (search: GameRequests["quickMatch/request"]) => {
      const { key: target, routes } = navigation.getState();
      // After a second tap, the screen is already being replaced.
      if (!routes.some((route) => route.key === key)) return;
      // Before the request, so that the queue is there to be closed if the search is refused.
      navigation.dispatch({ ...StackActions.replace("IN_QUEUE"), source: key, target });
      dispatch(request("quickMatch/request", search));
    },
    [key, navigation],
  );
  return { requestQuickMatch };
};
