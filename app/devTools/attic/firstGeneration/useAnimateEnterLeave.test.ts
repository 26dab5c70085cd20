import { act, renderHook } from "@testing-library/react-native";
import { Animated } from "react-native";
import { useAnimateEnterLeave } from "./useAnimateEnterLeave";

/** A fade ends when the test says so, or when it is cut short; both end it only once. */
const fade = { end: () => {} };

beforeEach(() => {
  jest.spyOn(Animated, "timing").mockImplementation(() => {
    let end = () => {};
    const animation = {
      start: (onEnd?: Animated.EndCallback) => {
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

test("content goes when it has faded out, and stays when it is wanted again before that", () => {
  const { result, rerender } = renderHook(
    ({ shown }: { shown: boolean }) => useAnimateEnterLeave(shown).visible,
    { initialProps: { shown: true } },
  );
  const show = (shown: boolean) => {
    rerender({ shown });
    return result.current;
  };
  expect([show(false), show(true), show(false)]).toEqual([true, true, true]);
  act(fade.end);
  expect(result.current).toBe(false);
  expect(show(true)).toBe(true);
});
