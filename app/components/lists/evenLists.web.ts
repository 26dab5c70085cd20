/** The browser draws a list's rows between two frames; ten at a time, as is usual, would not fit there. */
import { VirtualizedList } from "react-native";

Object.assign(VirtualizedList, {
  defaultProps: { maxToRenderPerBatch: 3, updateCellsBatchingPeriod: 0, windowSize: 3 },
});
