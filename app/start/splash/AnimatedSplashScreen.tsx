import { useSetAtom } from "jotai";
import { useCallback, useEffect, useState } from "react";
import { isSplashShownAtom } from "@/atoms/isSplashShownAtom";
import { useIsApplyingOtaUpdate } from "@/updates/otaUpdate";
import { VisibleAnimatedSplashScreen } from "./VisibleAnimatedSplashScreen";

/** Covers the app while it loads, and again while an update is installed. */
export const AnimatedSplashScreen = () => {
  const isApplyingOtaUpdate = useIsApplyingOtaUpdate();
  const [isVisible, setIsVisible] = useState(true);
  const [wasApplying, setWasApplying] = useState(isApplyingOtaUpdate);
  const hide = useCallback(() => setIsVisible(false), []);

  if (isApplyingOtaUpdate !== wasApplying) {
    setWasApplying(isApplyingOtaUpdate);
    if (isApplyingOtaUpdate) setIsVisible(true);
  }

  const tellIsShown = useSetAtom(isSplashShownAtom);
  useEffect(() => tellIsShown(isVisible), [isVisible, tellIsShown]);

  if (!isVisible) return null;
  return <VisibleAnimatedSplashScreen isApplyingOtaUpdate={isApplyingOtaUpdate} onAnimationEnd={hide} />;
};
