import type { ScrollViewProps } from "react-native";

/** Tells when a finger takes hold of a list and when it lets go. */
export const dragEvents = (onStart: () => void, onEnd: () => void): Partial<ScrollViewProps> => ({
  onScrollBeginDrag: onStart,
  onScrollEndDrag: onEnd,
});
