import type { MouseEvent as ReactMouseEvent } from "react";
import type { makeSnapping as makeSnappingOnPhones } from "./snapping";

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
    // What lies under the mouse has been swiped, not pressed.
    const swallow = (event: MouseEvent) => {
      if (hasSwiped) event.stopPropagation();
    };

    const { signal } = listening;
    window.addEventListener("mousemove", move, { signal });
    window.addEventListener("click", swallow, { signal, capture: true });
    // The click comes right after the button is let go.
    window.addEventListener("mouseup", () => setTimeout(() => listening.abort()), { signal });
  };

/** A browser leaves this to its style sheet. */
export const makeSnapping = ((itemWidth: number) => ({
  listProps: { style: listStyle, onMouseDown: swipeWithMouse(itemWidth) },
  itemStyle,
})) as unknown as typeof makeSnappingOnPhones;
