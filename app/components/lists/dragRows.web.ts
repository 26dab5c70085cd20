/** A finger moves a row of cards sideways; here the mouse that is drawn across it does. */
import { swallowClick } from "./swallowClick.web";

/** So far, in points, it is still a press. */
const PRESS = 6;
/** What is left of the speed after each frame. */
const FRICTION = 0.94;
const SLOWEST = 0.2;

const isRow = (element: Element) => {
  if (element.scrollWidth <= element.clientWidth) return false;
  const { overflowX, scrollSnapType } = getComputedStyle(element);
  // Lists that come to rest item by item have a way of their own.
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
    // What lies under the mouse has been moved, not pressed.
    swallowClick();
    if (timeStamp - last.time < 50) runOut(row, last.speed);
  };
  window.addEventListener("mousemove", move, { signal });
  window.addEventListener("mouseup", letGo, { signal });
});
