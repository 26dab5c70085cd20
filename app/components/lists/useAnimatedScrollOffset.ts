import { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";

/** A list's scroll position for animations that follow it. It changes without a new render. */
export const useAnimatedScrollOffset = ({ horizontal = false } = {}) => {
  const scrollOffset = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler(
    ({ contentOffset }) => scrollOffset.set(horizontal ? contentOffset.x : contentOffset.y),
    [horizontal],
  );
  return { scrollOffset, scrollHandler };
};
