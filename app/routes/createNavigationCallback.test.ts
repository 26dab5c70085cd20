/*
 * Tests the path of a result from a pop-up back to the screen that opened it. Both sides are
 * rendered as bare hooks on a shared registry, without a navigator, and the id is handed over by
 * the test itself.
 */
import { renderHook } from "@testing-library/react-native";
import { createNavigationCallback } from "./createNavigationCallback";

const emoji = createNavigationCallback<[string]>();

/**
 * The callback is the hook's prop, so `rerender(renewed)` acts like a screen that renders again
 * with a new function.
 */
const opener = (callback: (picked: string) => void, registry = emoji) =>
  renderHook((latest: typeof callback) => registry.useSetCallback(latest), { initialProps: callback });

const popUp = (id: string | undefined) => renderHook(() => emoji.useCallbackById(id)).result.current;

it("a pop-up calls the latest function of the screen that opened it, while that screen is mounted", () => {
  const [first, renewed, other] = [jest.fn(), jest.fn(), jest.fn()];
  const screen = opener(first);
  const otherScreen = opener(other);
  const id = screen.result.current;
  // Taken before the rerender, so the test shows that the function is looked up at the call and
  // not when the pop-up renders.
  const pick = popUp(id);
  screen.rerender(renewed);
  expect(screen.result.current).toBe(id);
  expect(otherScreen.result.current).not.toBe(id);

  pick("🦙");
  expect([first, renewed, other].map((callback) => callback.mock.calls)).toEqual([[], [["🦙"]], []]);

  screen.unmount();
  pick("🎂");
  expect(renewed).toHaveBeenCalledTimes(1);
});

it("the id of another pop-up, or none, calls nothing", () => {
  const callback = jest.fn();
  // This id exists only in a second registry, so `emoji` cannot find it.
  const id = opener(callback, createNavigationCallback<[string]>()).result.current;
  popUp(id)("🦙");
  popUp(undefined)("🦙");
  expect(callback).not.toHaveBeenCalled();
});
