import type { MouseEvent as ReactMouseEvent } from "react";
import type { makeSnapping as makeSnappingOnPhones } from "./snapping";
import { swallowClick } from "./swallowClick.web";

const listStyle = { scrollSnapType: "x mandatory" };
const itemStyle = { scrollSnapAlign: "center", scrollSnapStop: "always" };

const SWIPE = 24;

/** A browser scrolls a list with the finger, but not with the mouse. */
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
      // Not `scrollTo`, which here takes the arguments that it has on phones.
      list.scroll({ left: index * itemWidth, behavior: "smooth" });
    };
    const letGo = () => {
      listening.abort();
      // Letting go after a swipe must not press the card under the mouse.
      if (hasSwiped) swallowClick();
    };

    const { signal } = listening;
    window.addEventListener("mousemove", move, { signal });
    window.addEventListener("mouseup", letGo, { signal });
  };

/** In a browser, CSS makes the list snap. */
export const makeSnapping = ((itemWidth: number) => ({
  listProps: { style: listStyle, onMouseDown: swipeWithMouse(itemWidth) },
  itemStyle,
})) as unknown as typeof makeSnappingOnPhones;
