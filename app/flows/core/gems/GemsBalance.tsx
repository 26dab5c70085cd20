/*
 * Shows the user's gems as a pill that ends beneath a round gem, with a badge for unseen quests,
 * and opens a gem screen when pressed. The count comes from a query, and the box registers itself
 * as a target for flying gems. Two animations run independently: the gem swells while a claim is
 * animated, and the pill slides out from behind the gem if the caller passes a progress value.
 */
import { useAtomValue } from "jotai";
import { memo, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
  type SharedValue,
} from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreTabBarBadge } from "@/componentsCore/badges/CoreTabBarBadge";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { gemsClaimAnimationDurations, isClaimAnimatedAtom, Priority } from "./claim/claimState";
import { easingOut } from "./claim/easings";
import { useRegisterGemsClaimAnimationTarget } from "./claim/claimTargets";
import { RollingNumber } from "./claim/RollingNumber";
import { useUnseenQuestsCount } from "./quests/seenQuests";

/** The width that a header keeps free for the balance. */
export const gemBalanceMaxWidth = rel(90);

type GemsBalanceProps = {
  /** Does not open the gem center when pressed. */
  inert?: boolean;
  /** From 0, when only the gem is shown, to 1. */
  entryAnimation?: SharedValue<number>;
  /**
   * Handed on when the balance registers as a target. The reward alert passes `Priority.high` for
   * the balance that it shows itself.
   */
  gemsClaimAnimationTargetingPriority?: Priority;
};

/** The gem grows while collected gems fly to it. */
const useGemStyle = () => {
  const isClaimAnimated = useAtomValue(isClaimAnimatedAtom);
  const scale = useSharedValue(1);
  // Runs when the flag turns true. When it turns false nothing is cancelled or reset, since the
  // sequence ends at scale 1 by itself.
  useEffect(() => {
    if (!isClaimAnimated) return;
    const { entry, moveToCorner, waitBeforeExit, exit } = gemsClaimAnimationDurations;
    const grow = withTiming(1.25, { duration: moveToCorner, easing: easingOut });
    const shrink = withDelay(waitBeforeExit, withTiming(1, { duration: exit, easing: easingOut }));
    // The steps follow the flight: wait for `entry`, grow to 1.25 during `moveToCorner`, hold for
    // `waitBeforeExit`, then shrink back during `exit`. If the flight's durations change, this
    // stays in step because it reads the same object.
    scale.set(withDelay(entry, withSequence(grow, shrink)));
  }, [isClaimAnimated, scale]);
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
};

/** Shows how many gems the user has. Collected gems fly to it. */
export const GemsBalance = memo(function GemsBalance({
  inert = false,
  entryAnimation,
  gemsClaimAnimationTargetingPriority = Priority.normal,
}: GemsBalanceProps) {
  // Until `isKnown` is true the pill stays empty and the label leaves the number out, so that a
  // placeholder count is not taken for the real one.
  const { gems, isKnown } = useGemsAndPurchasesQuery({ fetchPolicy: "cache-first" });
  const { unseenQuestsCount } = useUnseenQuestsCount();
  // The flag decides both whether unseen quests are shown and which screen a press opens.
  const hasQuests = Boolean(useDynamicFlags().dynamicFlags.questsBackend);
  const hasNews = hasQuests && unseenQuestsCount > 0;
  // Parts that do not apply are false and are filtered out before joining. The count is made a
  // string first: "0" is truthy, so a balance of zero is still read out, where the number 0 would
  // be dropped.
  const label = [
    staticTr(t("Your Gems")),
    isKnown && String(gems),
    hasNews && `${staticTr(t("New Quests"))}: ${unseenQuestsCount}`,
  ];
  const { viewProps } = useRegisterGemsClaimAnimationTarget(gemsClaimAnimationTargetingPriority);
  const gemStyle = useGemStyle();
  // At 0 the negative margin is the full width, which pulls the pill behind the gem, where the
  // frame clips it. At 1, also the value without an `entryAnimation`, the margin is half the
  // circle, so the pill ends under the middle of the gem.
  const pillStyle = useAnimatedStyle(() => ({
    marginRight: interpolate(entryAnimation?.get() ?? 1, [0, 1], [-gemBalanceMaxWidth, -CIRCLE / 2]),
  }));

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label.filter(Boolean).join(", ")}
      disabled={inert}
      hitSlop={inert ? undefined : touchMargin}
      onPress={() => navigate(hasQuests ? "GEM_CENTER" : "INSUFFICIENT_GEMS_POP_UP", {})}
    >
      <View {...viewProps} style={styles.box}>
        <View style={styles.frame}>
          <Animated.View style={pillStyle}>
            <GradientView gradient={palette.gradientPlio} style={styles.ring}>
              <View style={styles.inside}>
                {isKnown && (
                  <RollingNumber
                    value={gems}
                    type="microBold"
                    color="turquoise"
                    align="center"
                    numberOfLines={1}
                    adjustsFontSizeToFit
                  />
                )}
              </View>
            </GradientView>
          </Animated.View>
          <GradientView gradient={palette.gradientPlio} style={styles.circle}>
            <Animated.View style={gemStyle}>
              <CoreIcon icon="gem" size={rel(18)} />
            </Animated.View>
          </GradientView>
        </View>
        {hasNews && <CoreTabBarBadge variant="red" content={unseenQuestsCount} />}
      </View>
    </TouchableOpacity>
  );
});

/**
 * Declared below the component but read only when it renders, by which time the module has been
 * evaluated.
 */
const CIRCLE = rel(28);
const PILL_HEIGHT = rel(26);
/**
 * Taken off the inner radius as well as used for padding, so that the inner and outer corners stay
 * parallel: 13 - 2 = 11 before scaling.
 */
const RING = rel(2);
/**
 * Adds 8 above and 8 below the box height of 32, for a touch area 48 high before scaling.
 */
const touchMargin = { top: rel(8), bottom: rel(8) };

/**
 * The frame cuts off whatever reaches past its rounded edge, and its minimum width keeps the gem
 * whole while the pill is hidden. The right padding of `inside` is the half circle that covers the
 * pill plus a small gap, so the number is not hidden by the gem.
 */
const styles = StyleSheet.create({
  box: {
    width: gemBalanceMaxWidth,
    height: rel(32),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
  },
  frame: {
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    minWidth: CIRCLE,
    borderRadius: CIRCLE / 2,
    overflow: "hidden",
  },
  ring: { height: PILL_HEIGHT, padding: RING, borderRadius: PILL_HEIGHT / 2 },
  inside: {
    flex: 1,
    justifyContent: "center",
    minWidth: rel(24 + 32),
    paddingLeft: rel(6),
    paddingRight: CIRCLE / 2 + rel(4),
    borderRadius: PILL_HEIGHT / 2 - RING,
    backgroundColor: palette.nightfall80,
    overflow: "hidden",
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: CIRCLE / 2,
  },
});
