import { useAnimatedStyle, type SharedValue } from "react-native-reanimated";

/** When a profile is pulled down past its top, the header grows to fill the gap. */
export const useFullScreenHeaderOverscrollStyle = (
  scrollOffset: SharedValue<number>,
  headerHeight: number,
) => {
  const fullScreenHeaderOverscrollStyle = useAnimatedStyle(() => {
    const pull = Math.min(0, scrollOffset.get());
    return { transform: [{ translateY: pull / 2 }, { scale: (headerHeight - pull) / headerHeight }] };
  });
  return { fullScreenHeaderOverscrollStyle };
};
