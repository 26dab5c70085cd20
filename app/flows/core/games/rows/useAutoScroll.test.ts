/*
 * Tests the timing of `useAutoScroll` with fake timers and a fake list that jumps to its target at
 * once. Places are counted in items of width 100, so offset 1000 is place 10, and `placeAfter`
 * advances the clock before it reads the place.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useAutoScroll } from "./useAutoScroll";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables whose
 * names begin with `mock`. The value is read at each call, so a test can change it and then
 * rerender.
 */
let mockIsFocused = true;
jest.mock("@react-navigation/native", () => ({ useIsFocused: () => mockIsFocused }));

// The fake clock also drives `performance.now`, on which `isMovingOn` depends.
beforeEach(() => jest.useFakeTimers());

const start = (place: number) => {
  const scrollToOffset = jest.fn(({ offset }: { offset: number }) => {
    scrollOffset.current = offset;
  });
  const scrollOffset = { current: place * 100 };
  const hook = renderHook(() =>
    useAutoScroll({
      listRef: { current: { scrollToOffset } },
      scrollOffset,
      listSize: 5000,
      itemScrollWidth: 100,
      autoScrollEvery: 5000,
      resumeSinceLastInteraction: 10_000,
    }),
  );
  const placeAfter = (ms: number) => {
    // `act` applies the state updates that timers make, so effects have run before the place is
    // read.
    act(() => jest.advanceTimersByTime(ms));
    return scrollOffset.current / 100;
  };
  return { ...hook, placeAfter };
};

test("moves on every five seconds, and from the end back to the start", () => {
  const { placeAfter, unmount } = start(4998);
  // The waits add up: at 4999 ms nothing has moved, at 9999 ms one move has been made, and at
  // 10000 ms the second goes from the last index, 4999, to 0.
  expect([4999, 5000, 1].map(placeAfter)).toEqual([4998, 4999, 0]);
  unmount();
  expect(placeAfter(20_000)).toBe(0);
});

test("rests for ten seconds after the last finger has left it", () => {
  const { placeAfter, result } = start(10);
  act(() => result.current.onDragStart());
  expect(placeAfter(30_000)).toBe(10);
  act(() => result.current.onDragEnd());
  placeAfter(9000);
  // This touch comes 9 seconds into the rest, which must then start over.
  act(() => result.current.onDragStart());
  act(() => result.current.onDragEnd());
  // The rest ends after 10 seconds, and a full interval of 5 seconds follows before the first
  // move.
  expect([10_000, 4999, 1].map(placeAfter)).toEqual([10, 10, 11]);
});

test("`isMovingOn` is true only during each move", () => {
  const { placeAfter, result } = start(10);
  const isMovingAfter = (ms: number) => {
    placeAfter(ms);
    return result.current.isMovingOn();
  };
  // The move starts at 5000 ms. After 300 ms it still counts as moving, and at exactly 400 ms it
  // no longer does.
  expect([0, 4999, 1, 300, 100].map(isMovingAfter)).toEqual([false, false, true, true, false]);
});

test("does not move while another screen is in front", () => {
  const { placeAfter, rerender } = start(10);
  placeAfter(4000);
  mockIsFocused = false;
  rerender({});
  expect(placeAfter(20_000)).toBe(10);
  mockIsFocused = true;
  rerender({});
  // The 4 seconds waited before the screen was left do not count: the interval starts afresh.
  expect([4999, 1].map(placeAfter)).toEqual([10, 11]);
});
