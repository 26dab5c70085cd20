/*
 * Measures the space for the picker and follows its scrolling. The layout sets the avatar size,
 * from which the item width and then the selected index are derived.
 */
import { useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { rel } from "@/components/tokens/sizes";
import { DOT_SIZE } from "./Dots";

export const avatarGap = rel(16);
/** Between the avatars and the dots. */
export const DOTS_MARGIN = rel(24);

/** The position of the avatar picker. Its avatars are as large as the space allows. */
export const useAvatarPicker = () => {
  const [avatarSize, setAvatarSize] = useState(rel(280));
  const [selectedIndex, setSelectedIndex] = useState(0);
  const scrollOffset = useSharedValue(0);
  // The index last reported to React. Comparing with it avoids a state update for each scroll
  // event.
  const toldIndex = useSharedValue(0);
  const itemWidth = avatarSize + avatarGap;

  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => {
      // Rounds to the nearest avatar: with a width of 296, offset 147 gives 0 and 148 gives 1.
      const index = Math.round(contentOffset.x / itemWidth);
      scrollOffset.set(contentOffset.x);
      if (index === toldIndex.get()) return;
      toldIndex.set(index);
      scheduleOnRN(setSelectedIndex, index);
    },
  });
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setAvatarSize(layout.height - DOTS_MARGIN - DOT_SIZE);

  return { avatarSize, itemWidth, onLayout, onScroll, scrollOffset, selectedIndex };
};

export type AvatarPickerPosition = ReturnType<typeof useAvatarPicker>;
