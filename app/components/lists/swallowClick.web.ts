/**
 * Ignores the click that a browser sends when the mouse is released after dragging a list. Only that one: in a busy
 * app the next click may come before the timer below, and it must count.
 */
export const swallowClick = () => {
  const swallow = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener("click", swallow, { capture: true }));
};
