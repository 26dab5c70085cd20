import { useMemo, type ReactNode } from "react";
import {
  PanResponder,
  View,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from "react-native";

type Direction = "up" | "down" | "left" | "right";

/** Points per millisecond along the way, and points across it. */
export const gestureRecognizerConfig = { velocityThreshold: 0.3, directionalOffsetThreshold: 80 };

const isVertical = (direction: Direction) => direction === "up" || direction === "down";
const signs = { up: -1, down: 1, left: -1, right: 1 };

type Movement = Pick<PanResponderGestureState, "dx" | "dy" | "vx" | "vy">;

/** Fast enough, and straight enough. */
export const isSwipe = (direction: Direction, { dx, dy, vx, vy }: Movement): boolean => {
  const [speed, drift] = isVertical(direction) ? [vy, dx] : [vx, dy];
  const { velocityThreshold, directionalOffsetThreshold } = gestureRecognizerConfig;
  return speed * signs[direction] > velocityThreshold && Math.abs(drift) < directionalOffsetThreshold;
};

/** A finger that only presses moves a little, too. */
const SHORTEST_SWIPE = 8;

type SwipeAreaProps = {
  direction: Direction;
  onSwipe: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Hears one kind of swipe on its children, which keep their presses. */
export const SwipeArea = ({ direction, onSwipe, style, children }: SwipeAreaProps) => {
  const { panHandlers } = useMemo(() => {
    const isAlongTheWay = (_event: unknown, { dx, dy }: Movement) => {
      const [along, across] = isVertical(direction) ? [dy, dx] : [dx, dy];
      return along * signs[direction] > SHORTEST_SWIPE && Math.abs(along) > Math.abs(across);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: isAlongTheWay,
      onMoveShouldSetPanResponderCapture: isAlongTheWay,
      onPanResponderRelease: (_event, movement) => {
        if (isSwipe(direction, movement)) onSwipe();
      },
    });
  }, [direction, onSwipe]);
  return (
    <View {...panHandlers} style={style}>
      {children}
    </View>
  );
};
