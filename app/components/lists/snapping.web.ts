import type { MouseEvent as ReactMouseEvent } from "react";
import type { makeSnapping as makeSnappingOnPhones } from "./snapping";
import { swallowClick } from "./swallowClick.web";

const listStyle = { scrollSnapType: "x mandatory" };
const itemStyle = { scrollSnapAlign: "center", scrollSnapStop: "always" };

const SWIPE = 24;

/** A finger moves the list by itself; a mouse that is drawn across it does not. */
const swipeWithMouse =
  (itemWidth: number) =>
  ({ currentTarget: list, clientX: start }: ReactMouseEvent) => {
    const listening = new AbortController();
    let hasSwiped = false;

    const move = ({ clientX }: MouseEvent) => {
      const distance = start - clientX;
      if (hasSwiped || Math.abs(distance) < SWIPE) return;
      hasSwiped = true;
      const index = Math.round(list.scrollLeft / itemWidth) + Math.sign(distance);
      // Its `scrollTo` is that of a phone.
      list.scroll({ left: index * itemWidth, behavior: "smooth" });
    };
    const letGo = () => {
      listening.abort();
      // What lies under the mouse has been swiped, not pressed.
      if (hasSwiped) swallowClick();
    };

    const { signal } = listening;
    window.addEventListener("mousemove", move, { signal });
    window.addEventListener("mouseup", letGo, { signal });
  };

/** A browser leaves this to its style sheet. */
export const makeSnapping = ((itemWidth: number) => ({
  listProps: { style: listStyle, onMouseDown: swipeWithMouse(itemWidth) },
  itemStyle,
})) as unknown as typeof makeSnappingOnPhones;
