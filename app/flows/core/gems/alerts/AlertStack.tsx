import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { useEffect, useState, type ReactNode } from "react";
import { PanResponder, StyleSheet, View } from "react-native";
import {
  Easing,
  FadeInUp,
  FadeOutUp,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import {
  alertsAtom,
  alertsInTurnAtom,
  latestAlertAtom,
  rewardsForLaterAtom,
  type AlertRecord,
} from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { Animated } from "@/components/Animated";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_HEIGHT } from "@/components/orientation/roomHeaderSizes";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";
import { logToCrashReport } from "@/platform/crashReporting";
import { readOut } from "@/platform/screenReader";
import { dispatch, request } from "@/requests/request";
import { isInRoomAtom, useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { gemsClaimAnimationStateAtom } from "../claim/claimState";
import { RewardAlert } from "./RewardAlert";

/** One that a push has raised leads where the push's notification would. */
const follow = ({ key, payload: { notificationData } }: AlertRecord) => {
  if (notificationData) dispatch(request("notification/handleNotificationTap", { notificationData }));
  dismissAlert(key);
};

/** Without the body, which may quote what somebody has written. */
const logLatestAlert = () => {
  const latestAlert = store.get(latestAlertAtom);
  if (!latestAlert) return;
  const { mode, title } = latestAlert.payload;
  logToCrashReport(`Alert: ${[mode, title].filter(Boolean).join(" ")}`);
};

const readOutLatestAlert = () => {
  const { title, body } = store.get(latestAlertAtom)?.payload ?? {};
  if (title || body) readOut([title, body].filter(Boolean).join(" "));
};

/** Gems that were offered before a call would lie over it for long: they are offered again after it. */
const keepRewardsForLater = () => {
  const offered = store.get(alertsAtom).filter(({ payload }) => payload.rewardData);
  store.set(rewardsForLaterAtom, store.get(isInRoomAtom) ? offered : []);
};

/** While gems fly, only the alert that they come from. */
const visibleAlertsAtom = atom((get) => {
  const alerts = get(alertsInTurnAtom);
  const { animationsInProgress: flights } = get(gemsClaimAnimationStateAtom);
  if (flights.length === 0) return alerts;
  const source = flights.find(({ alertKey }) => alertKey !== undefined)?.alertKey;
  return alerts.filter(({ key }) => key === source);
});

const SWIPE = rel(8);

/** A swipe to the top or to a side waves the newest alert away. */
const createSwipe = () =>
  PanResponder.create({
    // A thumb that goes down drifts to a side, too.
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

/** In milliseconds. */
const alertDuration = 400;

// A cubic curve, written as the one form that a browser understands too.
const alertEasing = Easing.bezier(0.33, 1, 0.68, 1);

/** How an alert comes, goes, and makes room. */
const alertAnimations = {
  entering: FadeInUp.duration(alertDuration).easing(alertEasing),
  exiting: FadeOutUp.duration(alertDuration).easing(alertEasing),
  layout: LinearTransition.duration(alertDuration).easing(alertEasing),
};

const maxVisibleAlerts = 3;
const maxShift = rel(24);

type AnimatedShiftContainerProps = {
  indexFromTop: number;
  pointerEvents: "none" | "box-none";
  children: ReactNode;
};

/** The newest lies in front; each older one looks out below it, smaller and paler. */
const AnimatedShiftContainer = ({ indexFromTop, pointerEvents, children }: AnimatedShiftContainerProps) => {
  const target = Math.max(0, 1 - indexFromTop / maxVisibleAlerts);
  const level = useSharedValue(target);
  useEffect(() => {
    level.set(withTiming(target, { duration: alertDuration, easing: alertEasing }));
  }, [level, target]);

  const style = useAnimatedStyle(() => ({
    opacity: level.get(),
    transform: [{ translateY: maxShift * (1 - level.get()) }, { scale: 0.9 + 0.1 * level.get() }],
  }));
  return (
    <Animated.View pointerEvents={pointerEvents} style={style}>
      {children}
    </Animated.View>
  );
};

/** The messages that come and go above everything else. */
export const AlertStack = () => {
  const alerts = useAtomValue(visibleAlertsAtom).slice(-maxVisibleAlerts);
  const [swipe] = useState(createSwipe);
  const top = useTop();
  useEffect(() => store.sub(latestAlertAtom, logLatestAlert), []);
  useEffect(() => store.sub(latestAlertAtom, readOutLatestAlert), []);
  useEffect(() => store.sub(isInRoomAtom, keepRewardsForLater), []);

  return (
    <View style={[styles.stack, { top }]} {...swipe.panHandlers}>
      {alerts.map((alert, index) => {
        const { key, payload } = alert;
        const { mode, title, body, avatar, avatarUrl, rewardData } = payload;
        const indexFromTop = alerts.length - 1 - index;
        const isNewest = indexFromTop === 0;
        const look = { mode, title, body, avatar, avatarUrl };
        return (
          <Animated.View
            key={key}
            {...alertAnimations}
            // No style: what is animated has its styles inline, and there a browser does not know "box-none".
            pointerEvents="box-none"
            style={styles.alert}
            role="alert"
            // Gems below the newest alert can still be collected.
            aria-hidden={!isNewest && !rewardData}
          >
            <AnimatedShiftContainer
              indexFromTop={indexFromTop}
              pointerEvents={isNewest || rewardData ? "box-none" : "none"}
            >
              {rewardData ? (
                <RewardAlert {...look} alertKey={key} rewardData={rewardData} />
              ) : (
                <CoreAlert {...look} onPress={() => follow(alert)} onDismiss={() => dismissAlert(key)} />
              )}
            </AnimatedShiftContainer>
          </Animated.View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  stack: { position: "absolute", left: rel(16), right: rel(16), pointerEvents: "box-none" },
  alert: { position: "absolute", top: 0, left: 0, right: 0 },
});
