/*
 * Animates the height of its content, and removes the content once it has closed completely.
 */
import { useEffect, useState, type ReactNode } from "react";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

type FoldingProps = { isOpen: boolean; height: number; children: ReactNode };

const DURATION = 250;

/** Opens and closes with an animation. While it is closed, its children are not drawn. */
export const Folding = ({ isOpen, height, children }: FoldingProps) => {
  const [isDrawn, setIsDrawn] = useState(isOpen);
  // Setting the state during render makes React render again at once, so the children are there
  // when the opening starts.
  if (isOpen && !isDrawn) setIsDrawn(true);
  // Starts at 0 even if isOpen is true from the beginning, so the first appearance is animated
  // too.
  const currentHeight = useSharedValue(0);
  useEffect(() => {
    currentHeight.set(
      withTiming(isOpen ? height : 0, { duration: DURATION }, (isFinished) => {
        // An animation that is interrupted by reopening ends unfinished, and must not remove the
        // children. The callback runs on the UI thread, so the state is set through scheduleOnRN.
        if (isFinished && !isOpen) scheduleOnRN(setIsDrawn, false);
      }),
    );
  }, [currentHeight, height, isOpen]);
  const style = useAnimatedStyle(() => ({ height: currentHeight.get(), overflow: "hidden" }));
  return isDrawn ? <Animated.View style={style}>{children}</Animated.View> : null;
};
