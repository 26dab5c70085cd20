/*
 * Checks rotation by moving fake time forward and reading the angles out of the rendered animated
 * styles. The animations advance with the timers, so `pass` must run between a render and a
 * reading.
 */
import { act, render, screen } from "@testing-library/react-native";
import { getAnimatedStyle } from "react-native-reanimated";
import { CoreAnimatedLiveBackground } from "./CoreAnimatedLiveBackground";
import { CoreRotating } from "./CoreRotating";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/** The current angle of each rotating view, in degrees. */
const angles = () =>
  [screen.toJSON()].flat().map((view) => {
    const { transform } = getAnimatedStyle(view as never) as { transform?: { rotate: string }[] };
    // `parseFloat` drops the `deg`; a view without a transform counts as 0.
    return Number.parseFloat(transform?.[0]?.rotate ?? "0");
  });
/** Tolerates the turn of a frame or two. */
const near = (angle: number) => expect.closeTo(angle, -1);

test("a turn starts anew each time, and whenever its speed changes", () => {
  render(
    <CoreRotating turnDuration={10_000} direction="counterclockwise">
      {null}
    </CoreRotating>,
  );
  pass(2500);
  expect(angles()).toEqual([near(-90)]);
  // 17.5 seconds at 10 a turn make 1.75 turns; each turn begins at 0, so -270 remains.
  pass(15_000);
  expect(angles()).toEqual([near(-270)]);
  screen.rerender(
    <CoreRotating turnDuration={40_000} direction="clockwise">
      {null}
    </CoreRotating>,
  );
  // A quarter of the new 40 seconds gives 90, counted from 0 and not from the old angle.
  pass(10_000);
  expect(angles()).toEqual([near(90)]);
});

test("the live lights turn against each other, one twice as fast", () => {
  render(<CoreAnimatedLiveBackground />);
  pass(1250);
  // 90 degrees in 1.25 seconds means 5 seconds a turn, and -180 means 2.5.
  expect(angles()).toEqual([near(90), near(-180)]);
});
