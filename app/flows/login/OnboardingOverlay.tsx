/*
 * Draws the onboarding steps above the app and keeps the login flow informed about them. The
 * current step is derived from the flags of useOnboarding; one hook reports its changes to the
 * login flow, and another decides which step is drawn, which can lag behind at the end. Whether
 * anything is drawn is published in an atom for the rest of the app.
 */
import { useAtomValue } from "jotai";
import { useEffect, useRef, useState, type ComponentType } from "react";
import { StyleSheet } from "react-native";
import Animated, { FadeIn, FadeInRight, FadeOut, FadeOutLeft } from "react-native-reanimated";
import { dispatch, request } from "@/requests/request";
import { GradientView } from "@/components/GradientView";
import { palette } from "@/components/tokens/palette";
import { store } from "@/atoms/atomStore";
import type { OnboardingEvent } from "./loginFlow/loginContext";
import { loginFlowMachineAtom } from "./loginFlow/loginFlow";
import { ChooseAvatarStep } from "./onboarding/ChooseAvatarStep";
import { ChooseNameStep } from "./onboarding/ChooseNameStep";
import { EnableNotificationsStep } from "./onboarding/EnableNotificationsStep";
import { useRewardsQuery } from "./onboarding/rewards/useRewardsQuery";
import { STEP_CHANGE_MS } from "./onboarding/stepLayout";
import { getOnboardingStep, useOnboarding, type OnboardingStep } from "./onboarding/useOnboarding";
import { useOnboardingAvatarsQuery } from "./onboarding/useOnboardingAvatarsQuery";
import { isOnboardingShownAtom, onboardingInProgressAtom, showNewLoginSuccessAtom } from "./signedInAtoms";

type DrawnStep = Exclude<OnboardingStep, "checking" | "complete">;

/**
 * Each drawable step needs its view and the event that announces it. A new OnboardingStep fails to
 * compile until it is added here or excluded from DrawnStep.
 */
const steps: Record<DrawnStep, { view: ComponentType; event: OnboardingEvent["type"] }> = {
  name: { view: ChooseNameStep, event: "onOnboardingName" },
  avatar: { view: ChooseAvatarStep, event: "onOnboardingAvatar" },
  notifications: { view: EnableNotificationsStep, event: "onOnboardingNotifications" },
};

const isDrawn = (step: OnboardingStep): step is DrawnStep => step !== "checking" && step !== "complete";

const tellLoginFlow = (type: OnboardingEvent["type"]) => store.set(loginFlowMachineAtom, { type });

/**
 * Reports each step to the login flow, which shows the app only after the last one. The steps may be complete before
 * the flow has reached the onboarding: then the end is reported later.
 */
const useReports = (step: OnboardingStep, isInProgress: boolean) => {
  // The step at mounting counts as told, so only changes are reported: going from "checking" to
  // "name" sends onOnboardingName.
  const told = useRef(step);
  useEffect(() => {
    if (told.current === step) return;
    told.current = step;
    // "checking" and "complete" have no entry in steps. The end is reported by the effect below,
    // because it has a further condition.
    if (isDrawn(step)) tellLoginFlow(steps[step].event);
  }, [step]);

  // Both conditions are needed and may come true in either order. The effect acts when the
  // combination becomes true, not when the steps alone are complete.
  const hasArrived = isInProgress && step === "complete";
  useEffect(() => {
    if (!hasArrived) return;
    tellLoginFlow("onOnboardingComplete");
    store.set(showNewLoginSuccessAtom, true);
    dispatch(request("locks/pollServer"));
  }, [hasArrived]);
};

/** Keeps the last step on the screen until the app is behind it: before that, the sign-in would be visible. */
const useShownStep = (step: OnboardingStep, isInProgress: boolean) => {
  // Differs from step only while leaving: step is "complete" but, for example, "notifications" is
  // still drawn. Once isInProgress turns false, shown catches up and the overlay disappears.
  const [shown, setShown] = useState(step);
  const isLeaving = isInProgress && step === "complete";
  // Setting state while rendering makes React render again at once, without first painting the old
  // step. The comparison prevents an endless loop.
  if (shown !== step && !isLeaving) setShown(step);
  return shown;
};

/** Asks a new user for a name, an avatar and the permission for notifications, above the app. */
export const OnboardingOverlay = () => {
  const step = getOnboardingStep(useOnboarding().flags);
  const isInProgress = useAtomValue(onboardingInProgressAtom);
  useReports(step, isInProgress);
  const shown = useShownStep(step, isInProgress);
  // Starts both queries as soon as the overlay mounts, whatever the step is.
  useEffect(() => {
    useOnboardingAvatarsQuery.refetch({});
    useRewardsQuery.refetch({});
  }, []);

  const isShown = isDrawn(shown);
  useEffect(() => {
    store.set(isOnboardingShownAtom, isShown);
    // The cleanup also covers unmounting, after which the atom must not go on claiming that the
    // overlay is visible.
    return () => store.set(isOnboardingShownAtom, false);
  }, [isShown]);

  if (!isShown) return null;
  // In the tree below, the key on the inner view makes a new step a new element, so the old one
  // slides out while the new one slides in. The outer view stays and fades only at the start and
  // the end.
  const { view: StepView } = steps[shown];
  return (
    <Animated.View
      entering={FadeIn.duration(STEP_CHANGE_MS)}
      exiting={FadeOut.duration(STEP_CHANGE_MS)}
      style={styles.layer}
    >
      <GradientView gradient={palette.gradientDeepPurple} style={StyleSheet.absoluteFill} />
      <Animated.View
        key={shown}
        entering={FadeInRight.duration(STEP_CHANGE_MS)}
        exiting={FadeOutLeft.duration(STEP_CHANGE_MS)}
        style={[StyleSheet.absoluteFill, shown !== step && styles.answered]}
      >
        <StepView />
      </Animated.View>
    </Animated.View>
  );
};

/**
 * The style "answered" applies while the last step is kept on screen although it is complete, so
 * that touches no longer reach it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: "hidden" },
  answered: { pointerEvents: "none" },
});
