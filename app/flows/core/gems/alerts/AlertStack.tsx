import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { PanResponder, StyleSheet, View } from "react-native";
import { alertsAtom, latestAlertAtom, rewardsForLaterAtom, type AlertRecord } from "@/alerts/alertsAtom";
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
import { alertAnimations } from "./alertAnimations";
import { AnimatedShiftContainer, maxVisibleAlerts } from "./AnimatedShiftContainer";
import { RewardAlert } from "./RewardAlert";
import { visibleAlertsAtom } from "./visibleAlertsAtom";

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

const SWIPE = rel(8);

/** A swipe to the top or to a side waves the newest alert away. */
const createSwipe = () =>
  PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > SWIPE || dy < -SWIPE,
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
