import { useAtomValue } from "jotai";
import { useCallback, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { prepareAnimations } from "@/components/Animated";
import { currentTabLoadedAtom } from "@/routes/currentTabAtom";
import { animatesNatively } from "@/platform/platform";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { useTypedSelector } from "@/store/useTypedSelector";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { LaunchScreenCopy } from "./LaunchScreenCopy";
import { RotatingSplashScreenText } from "./RotatingSplashScreenText";
import { SplashBackground } from "./SplashBackground";
import { useDisplayRecord } from "./useDisplayRecord";
import { useSplashWatchdog } from "./useSplashWatchdog";

type Props = { isApplyingOtaUpdate: boolean; onAnimationEnd: () => void };

export const VisibleAnimatedSplashScreen = ({ isApplyingOtaUpdate, onAnimationEnd }: Props) => {
  const [splashScreenDone, setSplashScreenDone] = useState(false);
  const coreTabLoaded = useAtomValue(currentTabLoadedAtom);
  const isAppReady = useTypedSelector(isAppReadySelector);
  const isInRoom = useIsInRoom();
  const isAllReady = splashScreenDone && coreTabLoaded && isAppReady;
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    if (isInRoom) {
      opacity.setValue(0);
      onAnimationEnd();
    } else if (isApplyingOtaUpdate) {
      opacity.setValue(1);
    } else if (isAllReady) {
      const fade = Animated.timing(opacity, { toValue: 0, duration: 250, useNativeDriver: animatesNatively });
      fade.start(({ finished }) => finished && onAnimationEnd());
      // Loading animations takes a moment: do it now, behind the splash screen, and not at the user's first press.
      requestAnimationFrame(prepareAnimations);
      return () => fade.stop();
    }
  }, [isInRoom, isApplyingOtaUpdate, isAllReady, opacity, onAnimationEnd]);

  useSplashWatchdog({ splashScreenDone, coreTabLoaded, isAppReady, isApplyingOtaUpdate, onAnimationEnd });
  useDisplayRecord(isInRoom);

  const takeOver = useCallback(() => setSplashScreenDone(true), []);

  if (isInRoom) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      <LaunchScreenCopy onTakenOver={takeOver}>{splashScreenDone && <SplashBackground />}</LaunchScreenCopy>
      {splashScreenDone && <RotatingSplashScreenText />}
    </Animated.View>
  );
};
