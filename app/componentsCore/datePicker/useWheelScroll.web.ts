/*
 * Detects a wheel's stop by the absence of scroll events: each event stores the offset and
 * restarts a timer, and `rest` runs once REST_MS pass without another. The timer's id also serves
 * as the flag behind `isMoving`, so `rest` must clear it first.
 */
import { useCallback, useEffect, useRef } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import type { WheelScroll } from "./useWheelScroll";
import { itemHeight } from "./wheelSizes";

const REST_MS = 120;

/** A browser does not report drags and flings: a wheel that has not moved for a moment counts as stopped. */
export const useWheelScroll = ({ list, initialOffset, onSettle }: WheelScroll) => {
  const scrollOffset = useSharedValue(initialOffset);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this, a pending timer could call `onSettle` after the wheel is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const rest = () => {
    timer.current = undefined;
    const offset = scrollOffset.get();
    const snapped = Math.round(offset / itemHeight) * itemHeight;
    // With rows 28 high, an offset of 40 rounds to 28 and the wheel scrolls there. Those scroll
    // events start the timer again, so `onSettle` is called only once the offset is within 1 of a
    // row.
    if (Math.abs(offset - snapped) > 1) list.current?.scrollToOffset({ offset: snapped, animated: true });
    else onSettle(offset);
  };

  const isMoving = useCallback(() => timer.current !== undefined, []);

  return {
    scrollOffset,
    isMoving,
    listProps: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        scrollOffset.set(nativeEvent.contentOffset.y);
        clearTimeout(timer.current);
        timer.current = setTimeout(rest, REST_MS);
      },
    },
  };
};
