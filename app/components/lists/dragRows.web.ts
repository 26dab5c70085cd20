/** Lets the mouse drag a row of cards sideways, as a finger does on phones. */
import { swallowClick } from "./swallowClick.web";

/** In points. A mouse that has moved less is pressing, not dragging. */
const PRESS = 6;
/** The share of the speed that is left after each frame. */
const FRICTION = 0.94;
const SLOWEST = 0.2;

const isRow = (element: Element) => {
  if (element.scrollWidth <= element.clientWidth) return false;
  const { overflowX, scrollSnapType } = getComputedStyle(element);
  // `snapping.web.ts` moves the lists that snap to their items.
  return /auto|scroll/.test(overflowX) && scrollSnapType === "none";
};

const findRow = (target: EventTarget | null) => {
  let element = target instanceof Element ? target : null;
  while (element && !isRow(element)) element = element.parentElement;
  return element;
};

let running = 0;

const runOut = (row: Element, speed: number) => {
  if (Math.abs(speed) < SLOWEST) return;
  row.scrollLeft += speed;
  running = requestAnimationFrame(() => runOut(row, speed * FRICTION));
};

document.addEventListener("mousedown", ({ target, clientX: start, button }) => {
  cancelAnimationFrame(running);
  const row = button === 0 ? findRow(target) : null;
  if (!row) return;
  const listening = new AbortController();
  const { signal } = listening;
  const { scrollLeft } = row;
  let isDragged = false;
  let last = { x: start, time: 0, speed: 0 };

  const move = ({ clientX: x, timeStamp: time }: MouseEvent) => {
    isDragged ||= Math.abs(x - start) > PRESS;
    if (!isDragged) return;
    row.scrollLeft = scrollLeft + start - x;
    const frames = Math.max(1, (time - last.time) / 16);
    last = { x, time, speed: (last.x - x) / frames };
  };
  const letGo = ({ timeStamp }: MouseEvent) => {
    listening.abort();
    if (!isDragged) return;
    // Letting go after a drag must not press the card under the mouse.
    swallowClick();
    if (timeStamp - last.time < 50) runOut(row, last.speed);
  };
  window.addEventListener("mousemove", move, { signal });
  window.addEventListener("mouseup", letGo, { signal });
});
