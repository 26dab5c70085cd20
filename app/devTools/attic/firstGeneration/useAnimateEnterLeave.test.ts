/*
 * Tests that the hook keeps content mounted during its fade-out, with `Animated.timing` replaced
 * by a fade that ends on demand.
 */
import { act, renderHook } from "@testing-library/react-native";
import { Animated } from "react-native";
import { useAnimateEnterLeave } from "./useAnimateEnterLeave";

/** `end` finishes the current fade. As in reality, a fade reports its end only once, also if it is stopped before. */
const fade = { end: () => {} };

beforeEach(() => {
  jest.spyOn(Animated, "timing").mockImplementation(() => {
    let end = () => {};
    const animation = {
      start: (onEnd?: Animated.EndCallback) => {
        // `end` is emptied before the callback runs, so stopping a fade that has already ended
        // reports nothing more.
        end = fade.end = () => {
          end = () => {};
          onEnd?.({ finished: true });
        };
      },
      stop: () => end(),
      reset: () => {},
    };
    return animation as Animated.CompositeAnimation;
  });
});

test("content is removed after it has faded out, unless it is shown again before that", () => {
  const { result, rerender } = renderHook(
    ({ shown }: { shown: boolean }) => useAnimateEnterLeave(shown).visible,
    { initialProps: { shown: true } },
  );
  const show = (shown: boolean) => {
    rerender({ shown });
    return result.current;
  };
  // Showing again stops the fade-out, whose callback sets `visible` to false; the hook sets it
  // back to true in the next render because `shown` is true.
  expect([show(false), show(true), show(false)]).toEqual([true, true, true]);
  act(fade.end);
  expect(result.current).toBe(false);
  expect(show(true)).toBe(true);
});
