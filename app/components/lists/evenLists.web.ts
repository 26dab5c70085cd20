import { VirtualizedList } from "react-native";
import "./dragRows.web";

// The browser draws a list's rows between two frames; ten at a time, as is usual, would not fit there.
Object.assign(VirtualizedList, {
  defaultProps: { maxToRenderPerBatch: 3, updateCellsBatchingPeriod: 0, windowSize: 3 },
});

type WheelList = { props: { inverted?: boolean }; setupWebWheelHandler: () => void };
const list = VirtualizedList.prototype as unknown as WheelList;
const { setupWebWheelHandler } = list;

// It measures the page at every turn of the wheel, which only lists that stand on their head need.
list.setupWebWheelHandler = function (this: WheelList) {
  if (this.props.inverted) setupWebWheelHandler.call(this);
};

// Nor does a phone show bars that somebody could grab.
const style = document.createElement("style");
style.textContent = "* { scrollbar-width: none }";
document.head.append(style);
