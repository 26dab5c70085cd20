/**
 * For the click that comes right after the mouse has moved a list and is let go. A busy app hears of the next press
 * before any timer ends: that one must count.
 */
export const swallowClick = () => {
  const swallow = (event: MouseEvent) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener("click", swallow, { capture: true }));
};
