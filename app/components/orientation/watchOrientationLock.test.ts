/*
 * Checks when the game is hidden during a turn and when it is shown again: once the window
 * changes, at once if it lies right already, or after the time limit. Fake timers and a window
 * size set by hand stand for the phone.
 */
import { Dimensions } from "react-native";
import type { OrientationLock } from "@/platform/orientation.types";
import { watchOrientationLock } from "./watchOrientationLock";

/**
 * Also tells the listeners of `Dimensions`, which is how the watcher learns that a turn is over.
 */
const setWindow = (width: number, height: number) => {
  const size = { width, height, scale: 2, fontScale: 1 };
  Dimensions.set({ window: size, screen: size });
};

/** A fake phone, which records the locks. The test itself turns the window. */
const watchedPhone = () => {
  let desired: OrientationLock = "portrait";
  let hear = () => {};
  const phone = { isRotating: false, locks: [] as OrientationLock[] };
  watchOrientationLock({
    getDesired: () => desired,
    onDesiredChange: (listener) => (hear = listener),
    setRotating: (isRotating) => (phone.isRotating = isRotating),
    lockOrientation: async (lock) => {
      phone.locks.push(lock);
      // Refuses each lock, so the tests also show that a refusal does not stop the watcher.
      throw new Error("The phone refuses");
    },
  });
  // Adds `ask` to the same object that `setRotating` changes, so `isRotating` stays current for
  // the test.
  return Object.assign(phone, {
    ask: (lock: OrientationLock) => {
      desired = lock;
      hear();
    },
  });
};

beforeEach(() => {
  jest.useFakeTimers();
  // Watchers from earlier tests hear this too, but they change only their own phone.
  setWindow(375, 812);
});

it("starts upright and hides the game from the wish to turn until the window has its new size", () => {
  const phone = watchedPhone();
  phone.ask("landscape");
  expect(phone.isRotating).toBe(true);
  setWindow(812, 375);
  expect(phone.isRotating).toBe(false);
  expect(phone.locks).toEqual(["portrait", "landscape"]);
});

it("does not hide the game when the window lies right already", () => {
  const phone = watchedPhone();
  // Turned before the wish, so the watcher finds 812 > 375 and hides nothing.
  setWindow(812, 375);
  phone.ask("landscape");
  expect(phone.isRotating).toBe(false);
});

it("shows the game after a second on a phone that never turns", () => {
  const phone = watchedPhone();
  phone.ask("landscape");
  // One millisecond short of the limit of 1000.
  jest.advanceTimersByTime(999);
  expect(phone.isRotating).toBe(true);
  jest.advanceTimersByTime(1);
  expect(phone.isRotating).toBe(false);
});
