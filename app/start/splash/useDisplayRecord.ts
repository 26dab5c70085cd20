/*
 * Measures in an effect and reports in its cleanup, so the record is written when the effect ends
 * and not when the splash screen appears.
 */
import { useAtomValue, useStore } from "jotai";
import { useEffect, useRef } from "react";
import { logAnything } from "@/logging/logAnything";
import { appStateAtom } from "@/atoms/appStateAtom";
import { startTimer } from "@/utils/appTimer";

/** Logs how long the splash screen was shown, unless the app was in the background meanwhile. */
export const useDisplayRecord = (isUserStatusInRoom: boolean) => {
  const { get } = useStore();
  const appState = useAtomValue(appStateAtom);
  const wasAway = useRef(false);

  useEffect(() => {
    const timer = startTimer();
    wasAway.current ||= appState !== "active";
    return () => {
      // When the app leaves the foreground, this cleanup runs before the next effect can set the
      // ref, so the store is asked directly.
      if (wasAway.current || get(appStateAtom) !== "active") return;
      logAnything("INFO", {
        action: "AnimatedSplashScreen",
        msg: "Hiding Splash Screen",
        info: { displayedForMs: timer.getTick(), appState, isUserStatusInRoom },
      });
    };
  }, [get, appState, isUserStatusInRoom]);
};
