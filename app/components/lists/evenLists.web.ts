import type { Component } from "react";
import { VirtualizedList } from "react-native";
import { shallowEqual } from "react-redux";
import "./dragRows.web";
import { SCREENS_DRAWN } from "./screensDrawn.web";

// A browser has to draw the rows of a batch between two frames: the usual ten would take too long.
Object.assign(VirtualizedList, {
  defaultProps: { maxToRenderPerBatch: 3, updateCellsBatchingPeriod: 0, windowSize: SCREENS_DRAWN },
});

type WheelList = { props: { inverted?: boolean }; setupWebWheelHandler: () => void };
const list = VirtualizedList.prototype as unknown as WheelList;
const { setupWebWheelHandler } = list;

// The original handler measures the page at every turn of the wheel, which only inverted lists need.
list.setupWebWheelHandler = function (this: WheelList) {
  if (this.props.inverted) setupWebWheelHandler.call(this);
};

type Cell = Component<{ onCellFocusCapture: unknown }, { separatorProps: object }>;
const { default: CellRenderer } =
  require("react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer") as {
    default: { prototype: Cell };
  };

// As on phones: when a row is added or removed, the others are not drawn again.
CellRenderer.prototype.shouldComponentUpdate = function (this: Cell, props, { separatorProps }) {
  // This function is a new one at each drawing but always does the same, so it is left out of the comparison.
  const { onCellFocusCapture } = this.props;
  return !(
    shallowEqual({ ...props, onCellFocusCapture }, this.props) &&
    shallowEqual(separatorProps, this.state.separatorProps)
  );
};

// As on phones: no scroll bars, and no scrolling of the whole app towards a field that is still sliding in.
const style = document.createElement("style");
style.textContent = "* { scrollbar-width: none } #root { overflow: clip }";
document.head.append(style);
