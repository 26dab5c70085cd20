import type { Component } from "react";
import { VirtualizedList } from "react-native";

type Cell = Component<Record<string, unknown>, { separatorProps: object }>;

const { default: CellRenderer } =
  require("react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer") as {
    default: { prototype: Cell };
  };

const areAlike = (one: object, other: object) =>
  Object.entries(other).every(
    // Made anew for each drawing, and always the same.
    ([name, value]) => name === "onCellFocusCapture" || Object.is(value, Reflect.get(one, name)),
  );

CellRenderer.prototype.shouldComponentUpdate = function (this: Cell, props, { separatorProps }) {
  return !areAlike(this.props, props) || !areAlike(this.state.separatorProps, separatorProps);
};

Object.assign(VirtualizedList, {
  defaultProps: { maxToRenderPerBatch: 1, updateCellsBatchingPeriod: 0, windowSize: 3 },
});
