/** @jest-environment jsdom */
import type { Vector } from "../vector";
import { followFingers } from "./steering";

it("tells the game where the finger is after the connection was lost", () => {
  const still = { x: 0, y: 0 };
  let known: Vector = still;
  let isConnected = true;
  const steering = followFingers({
    getPull: () => known,
    pull: (pull) => {
      // Without a connection the pull is lost, and `known` keeps the old one, as the game's state
      // would.
      if (isConnected) known = pull;
    },
    act: () => {},
  });
  const touch = (type: string, clientX: number) =>
    window.dispatchEvent(Object.assign(new Event(type), { pointerId: 1, clientX, clientY: 0 }));

  touch("pointerdown", 0);
  touch("pointermove", 100);
  // 100 pixels are more than the full reach of 46, so the pull is cut to length 1.
  expect(known).toEqual({ x: 1, y: 0 });
  isConnected = false;
  touch("pointerup", 100);
  isConnected = true;
  // A stop need not wait for `SAY_EVERY`, so it goes out at once.
  steering.say();
  expect(known).toEqual(still);

  // The finger is already down when the next round begins.
  touch("pointerdown", 0);
  // Moves the clock past the 40 ms for which `say` holds back changes.
  jest.spyOn(performance, "now").mockReturnValue(performance.now() + 100);
  touch("pointermove", 100);
  known = still;
  jest.spyOn(performance, "now").mockReturnValue(performance.now() + 100);
  steering.say();
  expect(known).toEqual({ x: 1, y: 0 });
});
