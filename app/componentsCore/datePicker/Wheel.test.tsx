/*
 * Tests how the wheel and its owner agree on a value, without real scrolling. A shared object
 * holds the offset and the moving state, the mocked hook and the mocked scroll function read and
 * write it, and fake timers let the delayed return happen on demand.
 */
import { act, render } from "@testing-library/react-native";
import { useState } from "react";
import { safeScrollToIndex } from "@/components/lists/safeScrollToIndex";
import { Wheel } from "./Wheel";
import type { WheelScroll } from "./useWheelScroll";
import { itemHeight } from "./wheelSizes";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@/components/lists/safeScrollToIndex", () => ({ safeScrollToIndex: jest.fn() }));

/** Stands for the user's thumb on the wheel. */
const mockWheel = { offset: 0, isMoving: false, onSettle: (_offset: number) => {} };
// Jest lifts this call above the imports, and its factory may only use outer variables whose names
// start with `mock`. The offset object and `isMoving` are made once, since the wheel's effect
// depends on their identity.
jest.mock("./useWheelScroll", () => {
  const scrollOffset = { get: () => mockWheel.offset };
  const isMoving = () => mockWheel.isMoving;
  return {
    useWheelScroll: ({ initialOffset, onSettle }: WheelScroll) => {
      // The state initialiser runs only on the first render, so later renders do not move the
      // wheel.
      require("react").useState(() => (mockWheel.offset = initialOffset));
      mockWheel.onSettle = onSettle;
      return { scrollOffset, isMoving, listProps: {} };
    },
  };
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(safeScrollToIndex).mockImplementation((_, { index }) => {
    mockWheel.offset = index * itemHeight;
  });
});

const options = [10, 20, 30, 40].map((value) => ({ key: String(value), value, label: String(value) }));

/** Draws a wheel whose owner takes only the values that `accepts` allows. */
const show = (first: number, accepts: (value: number) => boolean) => {
  // Records refused values too, as it is called before `accepts` decides.
  const onChange = jest.fn();
  const Owner = () => {
    const [value, setValue] = useState(first);
    const change = (next: number) => {
      onChange(next);
      if (accepts(next)) setValue(next);
    };
    return <Wheel options={options} value={value} onChange={change} position="left" />;
  };
  render(<Owner />);
  return onChange;
};

const turnTo = (rows: number) => {
  mockWheel.offset = rows * itemHeight;
  act(() => mockWheel.onSettle(mockWheel.offset));
};
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const row = () => mockWheel.offset / itemHeight;

// Row 2.2 rounds to row 2, so 30 is accepted and the wheel is left where it is. Row 3 holds 40,
// which is refused, and the wheel returns to row 2 once the timer has run.
it("stays on a value that its owner accepts, and goes back from one that the owner refuses", () => {
  const onChange = show(20, (value) => value < 40);
  expect(row()).toBe(1);
  turnTo(2.2);
  pass(1000);
  expect(row()).toBe(2.2);
  turnTo(3);
  expect(row()).toBe(3);
  pass(1000);
  expect(row()).toBe(2);
  expect(onChange.mock.calls).toEqual([[30], [40]]);
});

it("does not go back while the user is turning it", () => {
  show(20, () => false);
  turnTo(3);
  mockWheel.isMoving = true;
  pass(1000);
  expect(row()).toBe(3);
  mockWheel.isMoving = false;
  pass(100);
  expect(row()).toBe(1);
});

// 99 has no row to go back to, so nothing is aligned. Row 2 reports 30, while row 7 lies beyond
// the four options and reports nothing.
it("starts at the first option if its value is not among them, and stays where it is turned", () => {
  const onChange = show(99, () => false);
  expect(row()).toBe(0);
  turnTo(2);
  turnTo(7);
  pass(1000);
  expect(row()).toBe(7);
  expect(onChange.mock.calls).toEqual([[30]]);
});
