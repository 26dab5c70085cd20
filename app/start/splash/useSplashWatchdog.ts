/*
 * Keeps one timeout for the current combination of loading flags and, if it fires, logs them and
 * ends the splash screen through the caller's callback.
 */
import { useEffect } from "react";
import { logAnything } from "@/logging/logAnything";
import { getAppState } from "@/platform/appState";

type Watched = {
  splashScreenDone: boolean;
  coreTabLoaded: boolean;
  isAppReady: boolean;
  isApplyingOtaUpdate: boolean;
  onAnimationEnd: () => void;
};

/** Removes the splash screen if loading hangs or its animation is stuck: the app behind it may still be usable. */
export const useSplashWatchdog = ({
  splashScreenDone,
  coreTabLoaded,
  isAppReady,
  isApplyingOtaUpdate,
  onAnimationEnd,
}: Watched) => {
  useEffect(() => {
    if (isApplyingOtaUpdate) return;
    const isAllReady = splashScreenDone && coreTabLoaded && isAppReady;
    // A changed flag restarts the wait: if the last one turns true after 9 s, the 10 s timer is
    // cleared and 400 ms begin.
    const timeoutMs = isAllReady ? 400 : 10_000;
    const timer = setTimeout(() => {
      logAnything(isAllReady ? "UNEXPECTED_EVENT" : "UNKNOWN_EVENT", {
        action: "AnimatedSplashScreen",
        msg: "Force Hiding Splash Screen",
        err: isAllReady ? "Splash Screen hide animation stuck" : "Splash Screen waiting for too long",
        info: {
          splashTimer: true,
          timeoutMs,
          splashScreenDone,
          coreTabLoaded,
          isAppReady,
          appState: getAppState(),
        },
      });
      onAnimationEnd();
    }, timeoutMs);
    // A callback with a new identity restarts the wait too, so one created on each render would
    // postpone the rescue.
    return () => clearTimeout(timer);
  }, [splashScreenDone, coreTabLoaded, isAppReady, isApplyingOtaUpdate, onAnimationEnd]);
};
