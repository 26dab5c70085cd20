import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { useEffect, useState } from "react";
import { PanResponder, StyleSheet, View } from "react-native";
import { alertsInTurnAtom, doRewardsWaitAtom, latestAlertAtom } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_HEIGHT } from "@/components/orientation/roomHeaderSizes";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { FailureGuard } from "@/componentsCore/gate/FailureGuard";
import { logToCrashReport } from "@/platform/crashReporting";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { isInCoreRoute } from "@/routes/routeSelectors";
import { useTypedSelector } from "@/store/useTypedSelector";
import { gemsClaimAnimationStateAtom } from "../claim/claimState";
import { StackedAlert } from "./StackedAlert";

/** Leaves out the body, which may quote a user's message. */
const logLatestAlert = () => {
  const latestAlert = store.get(latestAlertAtom);
  if (!latestAlert) return;
  const { mode, title } = latestAlert.payload;
  logToCrashReport(`Alert: ${[mode, title].filter(Boolean).join(" ")}`);
};

/** While gems are flying, only the alert that they come from is shown. */
const visibleAlertsAtom = atom((get) => {
  const alerts = get(alertsInTurnAtom);
  const { animationsInProgress: flights } = get(gemsClaimAnimationStateAtom);
  if (flights.length === 0) return alerts;
  const source = flights.find(({ alertKey }) => alertKey !== undefined)?.alertKey;
  return alerts.filter(({ key }) => key === source);
});

const SWIPE = rel(8);

/** A swipe upwards or to a side dismisses the newest alert. */
const createSwipe = () =>
  PanResponder.create({
    // A swipe down does not count, though the thumb also drifts to a side.
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.max(Math.abs(dx), -dy) > Math.max(SWIPE, dy),
    onPanResponderGrant: () => {
      const newest = store.get(visibleAlertsAtom).at(-1);
      if (newest) dismissAlert(newest.key);
    },
  });

const useTop = () => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const isInRoom = useIsInRoom();
  if (isLandscape) return rel(16);
  return rel(8) + (isInRoom ? ROOM_HEADER_HEIGHT : fullScreenTopPadding);
};

const maxVisibleAlerts = 3;

/** In milliseconds. Often the tabs are seen only for a moment, between a pop-up and the room that it opens. */
const TABS_REST_AFTER = 1000;

/** The alerts at the top of the screen, above everything else. */
export const AlertStack = () => {
  const alerts = useAtomValue(visibleAlertsAtom).slice(-maxVisibleAlerts);
  const [swipe] = useState(createSwipe);
  const top = useTop();
  useEffect(() => store.sub(latestAlertAtom, logLatestAlert), []);

  // A reward stays until the user answers it. On a screen above the tabs it would cover the way back.
  const areTabsInFront = useTypedSelector(isInCoreRoute);
  useEffect(() => {
    if (!areTabsInFront) return store.set(doRewardsWaitAtom, true);
    const timer = setTimeout(() => store.set(doRewardsWaitAtom, false), TABS_REST_AFTER);
    return () => clearTimeout(timer);
  }, [areTabsInFront]);

  return (
    <View style={[styles.stack, { top }]} {...swipe.panHandlers}>
      {alerts.map((alert, index) => (
        <FailureGuard key={alert.key} name="ALERT">
          <StackedAlert alert={alert} depth={(alerts.length - 1 - index) / maxVisibleAlerts} />
        </FailureGuard>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  stack: { position: "absolute", left: rel(16), right: rel(16), pointerEvents: "box-none" },
});
