import type { Component } from "react";
import { VirtualizedList } from "react-native";
import { shallowEqual } from "react-redux";
import "./dragRows.web";
import { SCREENS_DRAWN } from "./screensDrawn.web";

// The browser draws a list's rows between two frames; ten at a time, as is usual, would not fit there.
Object.assign(VirtualizedList, {
  defaultProps: { maxToRenderPerBatch: 3, updateCellsBatchingPeriod: 0, windowSize: SCREENS_DRAWN },
});

type WheelList = { props: { inverted?: boolean }; setupWebWheelHandler: () => void };
const list = VirtualizedList.prototype as unknown as WheelList;
const { setupWebWheelHandler } = list;

// It measures the page at every turn of the wheel, which only lists that stand on their head need.
list.setupWebWheelHandler = function (this: WheelList) {
  if (this.props.inverted) setupWebWheelHandler.call(this);
};

type Cell = Component<{ onCellFocusCapture: unknown }, { separatorProps: object }>;
const { default: CellRenderer } =
  require("react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer") as {
    default: { prototype: Cell };
  };

// As on phones: a row that comes or goes leaves the others alone.
CellRenderer.prototype.shouldComponentUpdate = function (this: Cell, props, { separatorProps }) {
  // This function is a new one at each drawing, but always does the same: it is no difference.
  const { onCellFocusCapture } = this.props;
  return !(
    shallowEqual({ ...props, onCellFocusCapture }, this.props) &&
    shallowEqual(separatorProps, this.state.separatorProps)
  );
};

// Nor does a phone show bars that somebody could grab, or push the app aside to meet a field that is still sliding in.
const style = document.createElement("style");
style.textContent = "* { scrollbar-width: none } #root { overflow: clip }";
document.head.append(style);
