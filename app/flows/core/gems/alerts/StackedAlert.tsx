/** In a file of its own because it loads the animation package, which the first screen should not wait for. */
import { useEffect, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import {
  FadeInUp,
  FadeOutUp,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import type { AlertRecord } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { Animated } from "@/components/Animated";
import { cubicOut } from "@/components/cubicEasings";
import { rel } from "@/components/tokens/sizes";
import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";
import { readOut } from "@/platform/screenReader";
import { dispatch, request } from "@/requests/request";
import { RewardAlert } from "./RewardAlert";

/** An alert that came from a push opens the same as the push's notification. */
const follow = ({ key, payload: { notificationData } }: AlertRecord) => {
  if (notificationData) dispatch(request("notification/handleNotificationTap", { notificationData }));
  dismissAlert(key);
};

/** In milliseconds. */
const alertDuration = 400;

const alertAnimations = {
  entering: FadeInUp.duration(alertDuration).easing(cubicOut),
  exiting: FadeOutUp.duration(alertDuration).easing(cubicOut),
  layout: LinearTransition.duration(alertDuration).easing(cubicOut),
};

const maxShift = rel(24);

type AnimatedShiftContainerProps = {
  depth: number;
  pointerEvents: "none" | "box-none";
  children: ReactNode;
};

/** The newest alert is in front. Older ones stick out below it, smaller and paler. */
const AnimatedShiftContainer = ({ depth, pointerEvents, children }: AnimatedShiftContainerProps) => {
  const target = Math.max(0, 1 - depth);
  const level = useSharedValue(target);
  useEffect(() => {
    level.set(withTiming(target, { duration: alertDuration, easing: cubicOut }));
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

/** `depth` is 0 for the newest alert, and 1 for one that can no longer be seen. */
export const StackedAlert = ({ alert, depth }: { alert: AlertRecord; depth: number }) => {
  const { key, payload } = alert;
  const { mode, title, body, avatar, avatarUrl, rewardData } = payload;
  const isNewest = depth === 0;
  const look = { mode, title, body, avatar, avatarUrl };

  useEffect(() => {
    if (title || body) readOut([title, body].filter(Boolean).join(" "));
    // oxlint-disable-next-line react/exhaustive-deps -- once, as the alert shows
  }, []);

  return (
    <Animated.View
      {...alertAnimations}
      // Not in `style`: an animated view has its styles inline, where a browser does not know "box-none".
      pointerEvents="box-none"
      style={styles.alert}
      role="alert"
      // Gems below the newest alert can still be collected.
      aria-hidden={!isNewest && !rewardData}
    >
      <AnimatedShiftContainer depth={depth} pointerEvents={isNewest || rewardData ? "box-none" : "none"}>
        {rewardData ? (
          <RewardAlert {...look} alertKey={key} rewardData={rewardData} />
        ) : (
          <CoreAlert {...look} onPress={() => follow(alert)} onDismiss={() => dismissAlert(key)} />
        )}
      </AnimatedShiftContainer>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ alert: { position: "absolute", top: 0, left: 0, right: 0 } });
