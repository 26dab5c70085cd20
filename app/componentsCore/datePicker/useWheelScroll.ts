/*
 * Keeps a wheel's scroll offset in a shared value and reports where the wheel stops. The scroll
 * events write the offset, while two flags record whether a drag or a fling is under way. Each end
 * event clears its flag and passes the latest offset to `onSettle`, which `scheduleOnRN` runs on
 * the React Native thread.
 */
import { useCallback, type RefObject } from "react";
import type { FlatList } from "react-native";
import { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { itemHeight } from "./wheelSizes";

export type WheelScroll = {
  list: RefObject<FlatList | null>;
  initialOffset: number;
  optionCount: number;
  /** Called with the offset at which the wheel has stopped. */
  onSettle: (offset: number) => void;
};

/** Follows the scrolling on the animations' thread, so that the rows move smoothly even if the app is busy. */
export const useWheelScroll = ({ initialOffset, optionCount, onSettle }: WheelScroll) => {
  const scrollOffset = useSharedValue(initialOffset);
  const isDragged = useSharedValue(false);
  const isFlung = useSharedValue(false);

  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => scrollOffset.set(contentOffset.y),
    onBeginDrag: () => isDragged.set(true),
    onEndDrag: () => {
      // An end without a matching begin is ignored, so one drag reports at most once.
      if (!isDragged.get()) return;
      isDragged.set(false);
      // A fling may follow the release. Then the end of the momentum reports again, with the final
      // offset.
      scheduleOnRN(onSettle, scrollOffset.get());
    },
    onMomentumBegin: () => isFlung.set(true),
    onMomentumEnd: () => {
      if (!isFlung.get()) return;
      isFlung.set(false);
      scheduleOnRN(onSettle, scrollOffset.get());
    },
  });

  const isMoving = useCallback(() => isDragged.get() || isFlung.get(), [isDragged, isFlung]);

  // The snap points lie one row apart from 0, so option 3 is in the middle at an offset of three
  // row heights.
  return {
    scrollOffset,
    isMoving,
    listProps: {
      onScroll,
      snapToOffsets: Array.from({ length: optionCount }, (_, index) => index * itemHeight),
      decelerationRate: "fast",
      overScrollMode: "never",
      bounces: false,
    } as const,
  };
};
