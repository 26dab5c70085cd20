import { useAnimatedScrollHandler, useSharedValue } from "react-native-reanimated";

/** Where a list stands, for what moves with it: known without a new render. */
export const useAnimatedScrollOffset = ({ horizontal = false } = {}) => {
  const scrollOffset = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler(
    ({ contentOffset }) => scrollOffset.set(horizontal ? contentOffset.x : contentOffset.y),
    [horizontal],
  );
  return { scrollOffset, scrollHandler };
};
