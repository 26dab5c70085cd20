import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { onHardwareBack } from "@/platform/hardwareBack";
import { gemsClaimAnimationStateAtom } from "./claimState";
import { GemsClaimAnimation } from "./GemsClaimAnimation";

/** Blocks touches and the back button for the short time of the animation. */
const TouchBlocker = () => {
  useEffect(() => onHardwareBack(() => true), []);
  return <View style={styles.blocker} />;
};

/** Draws the flying gems above everything else. */
export const GemsClaimAnimations = () => {
  const { animationsInProgress, rewardAlertBalanceSlideInInProgress } =
    useAtomValue(gemsClaimAnimationStateAtom);
  return (
    <>
      {animationsInProgress.map(({ animationId, gems }) => (
        <GemsClaimAnimation key={animationId} gems={gems} />
      ))}
      {(animationsInProgress.length > 0 || rewardAlertBalanceSlideInInProgress) && <TouchBlocker />}
    </>
  );
};

const styles = StyleSheet.create({ blocker: { ...StyleSheet.absoluteFill, zIndex: 1000 } });
