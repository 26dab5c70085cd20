/*
 * Takes the user off the queue screen in two ways: an event can close it or swap it for a screen
 * to choose again, and a check on focus closes it if the search is already over. Both actions name
 * this route as their source, so they apply to the queue and not to whatever is on top.
 */
import { StackActions, useFocusEffect, useNavigation, useRoute } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback, useEffect } from "react";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { onHardwareBack } from "@/platform/hardwareBack";
import type { UserJourney } from "@/requests/userJourney";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { screenEventEmitter } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { getState } from "@/store/liveStore";

/** While the app asks for the microphone, the search has not begun yet. */
const isSearchOver = () =>
  !getPeerConnectionManager().isMatchingInProgress() && !getState().appUser.isRequestingMicPermission;

/** Closes the queue when the search ends, even if something lies above it. */
export const useEndOfQueue = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const { key: source } = useRoute();
  const { gemsForMatching } = useDynamicFlags().dynamicFlags;

  // The count is the length of the whole stack, and a pop keeps the first route: from three routes
  // with the queue last, one is left.
  const leave = useCallback(() => {
    const { key: target, routes } = navigation.getState();
    navigation.dispatch({ ...StackActions.pop(routes.length), source, target });
  }, [navigation, source]);

  const chooseAgain = useCallback(
    (userJourney: UserJourney) => {
      // The key below makes the new screen look up its games by curation key, with no single game
      // preset.
      const route = gemsForMatching ? "MATCHING_OPTIONS" : "MATCHING_CHOOSE_GAMES";
      const params = { userJourney, withGameId: null, curationKey: "FIND_TEAMMATE" };
      const target = navigation.getState().key;
      navigation.dispatch({ ...StackActions.replace(route, params), source, target });
    },
    [gemsForMatching, navigation, source],
  );

  useEffect(
    () =>
      screenEventEmitter.addListener("IN_QUEUE", (event) => {
        if (event.action === "DISMISS") leave();
        else chooseAgain(event.userJourney);
      }),
    [chooseAgain, leave],
  );

  // The back handler is returned as the cleanup, so it lasts only while the screen has focus.
  useFocusEffect(
    useCallback(() => {
      // The search may have ended while this screen was not listening.
      if (isSearchOver()) leave();
      return onHardwareBack(() => true);
    }, [leave]),
  );
};
