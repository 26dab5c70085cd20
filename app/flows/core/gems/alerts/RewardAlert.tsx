/*
 * Wraps the common alert with a collect button and, when needed, a gem balance of its own. A tap,
 * or mounting with `autoClaim`, starts `collectReward`, which calls back `showBalance` only if it
 * finds no other target for the gems. Two progress values then drive the change: `claimProgress`
 * swaps the buttons for the balance, and `entryProgress` opens the balance's pill. The waits in
 * `collectReward` must match these animations.
 */
import { useEffect, useState, type ComponentProps } from "react";
import { StyleSheet } from "react-native";
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import type { RewardData } from "@/alerts/alertsAtom";
import { dismissAlert } from "@/alerts/createAlert";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import {
  CoreAlert,
  hitSlop,
  paddingHorizontal,
  paddingHorizontalInRoom,
} from "@/componentsCore/alerts/CoreAlert";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { staticTr, t } from "@/translation/tr";
import { Priority } from "../claim/claimState";
import { easingInOut, easingOut } from "../claim/easings";
import { GemsBalance } from "../GemsBalance";
import { collectReward, rewardAlertTimings } from "./collectReward";

const hideShift = rel(100);

type RewardAlertProps = ComponentProps<typeof CoreAlert> & { alertKey: string; rewardData: RewardData };

/** An alert with gems to collect. If no gem balance is on the screen for them to fly to, the alert shows one. */
export const RewardAlert = ({ alertKey, rewardData, ...alert }: RewardAlertProps) => {
  const { autoClaim } = rewardData;
  const isInRoom = useIsInRoom();
  // The balance is mounted only on demand, because once mounted it registers as a target for the
  // gems.
  const [hasBalance, setHasBalance] = useState(false);
  /** At 0 the alert shows its buttons, at 1 the balance. */
  const claimProgress = useSharedValue(autoClaim ? 1 : 0);
  // Passed to the balance: at 0 only its gem is seen, at 1 the whole pill.
  const entryProgress = useSharedValue(0);

  // The swap takes `delay` ms and the pill opens after it. For a tap that is 800 + 400 = 1200 ms,
  // the same time that `collectReward` waits before it claims. With `autoClaim` the swap is
  // already at 1, so the delay is a plain pause.
  const showBalance = (delay: number) => {
    setHasBalance(true);
    claimProgress.set(withTiming(1, { duration: delay, easing: easingInOut }));
    const slideIn = withTiming(1, { duration: rewardAlertTimings.gemBalanceSlideIn, easing: easingOut });
    entryProgress.set(withDelay(delay, slideIn));
  };
  // Closing the alert claims nothing, but it does not stop a collection that has begun.
  const dismiss = () => dismissAlert(alertKey);
  // Shared by the effect, the alert's own press and the button. Repeated calls are harmless, since
  // `collectReward` remembers the reward object.
  const collect = () => void collectReward({ alertKey, rewardData, showBalance });

  useEffect(() => {
    if (autoClaim) collect();
    // oxlint-disable-next-line react/exhaustive-deps -- once, as the alert shows
  }, []);

  const badgeStyle = useAnimatedStyle(() => ({
    opacity: 1 - claimProgress.get(),
    transform: [{ translateX: hideShift * claimProgress.get() }],
  }));
  const closeStyle = useAnimatedStyle(() => ({ opacity: 1 - claimProgress.get() }));
  // Stays invisible for the first half, so that it does not show through the fading button. At
  // 0.75 it is half opaque and a quarter of `hideShift` from its place.
  const balanceStyle = useAnimatedStyle(() => ({
    opacity: interpolate(claimProgress.get(), [0.5, 1], [0, 1], "clamp"),
    transform: [{ translateX: hideShift * (1 - claimProgress.get()) }],
  }));

  return (
    <CoreAlert
      {...alert}
      onPress={collect}
      onDismiss={dismiss}
      rightContentOverride={({ ctaVariant, iconSize, contentColor }) => (
        <>
          <Animated.View style={badgeStyle}>
            <CoreButtonBadge
              variant={ctaVariant}
              icon="gem"
              label={staticTr(t("Collect"))}
              onPress={collect}
            />
          </Animated.View>
          <Animated.View style={closeStyle}>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={staticTr(t("Dismiss"))}
              hitSlop={hitSlop}
              onPress={dismiss}
            >
              <CoreIcon icon="close" size={iconSize} color={contentColor} />
            </TouchableOpacity>
          </Animated.View>
          {hasBalance && (
            <Animated.View
              style={[
                styles.balance,
                { right: isInRoom ? paddingHorizontalInRoom : paddingHorizontal },
                balanceStyle,
              ]}
            >
              <GemsBalance
                inert
                entryAnimation={entryProgress}
                gemsClaimAnimationTargetingPriority={Priority.high}
              />
            </Animated.View>
          )}
        </>
      )}
    />
  );
};

/**
 * Out of the layout, so the balance lies over the buttons and does not push them aside when it
 * mounts.
 */
const styles = StyleSheet.create({ balance: { position: "absolute" } });
