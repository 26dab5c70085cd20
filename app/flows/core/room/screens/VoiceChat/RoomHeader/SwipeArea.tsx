import { useMemo, type ReactNode } from "react";
import {
  PanResponder,
  View,
  type PanResponderGestureState,
  type StyleProp,
  type ViewStyle,
} from "react-native";

type Direction = "up" | "down" | "left" | "right";

/** The least speed in the swipe's direction, in points per millisecond, and the most points to the side. */
export const gestureRecognizerConfig = { velocityThreshold: 0.3, directionalOffsetThreshold: 80 };

const isVertical = (direction: Direction) => direction === "up" || direction === "down";
const signs = { up: -1, down: 1, left: -1, right: 1 };

type Movement = Pick<PanResponderGestureState, "dx" | "dy" | "vx" | "vy">;

export const isSwipe = (direction: Direction, { dx, dy, vx, vy }: Movement): boolean => {
  const [speed, drift] = isVertical(direction) ? [vy, dx] : [vx, dy];
  const { velocityThreshold, directionalOffsetThreshold } = gestureRecognizerConfig;
  return speed * signs[direction] > velocityThreshold && Math.abs(drift) < directionalOffsetThreshold;
};

/** In points. A finger moves a little even when it only presses. */
const SHORTEST_SWIPE = 8;

type SwipeAreaProps = {
  direction: Direction;
  onSwipe: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Reacts to swipes in one direction. Its children can still be pressed. */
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
