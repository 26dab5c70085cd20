/** @jest-environment jsdom */
import { makeSnapping } from "./snapping.web";

/**
 * Sent from the body, the event bubbles up to the listeners on `window`.
 */
const fire = (type: string, clientX = 0) =>
  document.body.dispatchEvent(new MouseEvent(type, { clientX, bubbles: true }));

/** Releases the mouse, and returns whether the app gets a click. */
const letGo = () => {
  const press = jest.fn();
  document.addEventListener("click", press, { once: true });
  fire("mouseup");
  fire("click");
  // A swallowed click never reaches the document, so `once` would leave this listener behind for
  // the next release.
  document.removeEventListener("click", press);
  return press.mock.calls.length === 1;
};

test("a swipe does not press a card, but a click right after it counts, before any timer has run", () => {
  const scroll = jest.fn();
  const { listProps } = makeSnapping(300) as unknown as {
    listProps: { onMouseDown: (event: object) => void };
  };
  const pressCard = () => listProps.onMouseDown({ currentTarget: { scrollLeft: 0, scroll }, clientX: 200 });

  // The release ends the listening, so the move after it must not scroll.
  pressCard();
  expect(letGo()).toBe(true);
  // No timer has ended yet.
  fire("mousemove", 40);
  expect(letGo()).toBe(true);
  expect(scroll).not.toHaveBeenCalled();

  pressCard();
  // From 200 to 40 is a swipe of 160, over the limit of 24: the list goes from item 0 to item 1,
  // at 300.
  fire("mousemove", 40);
  expect(scroll).toHaveBeenCalledWith({ left: 300, behavior: "smooth" });
  expect(letGo()).toBe(false);
  expect(letGo()).toBe(true);
});
