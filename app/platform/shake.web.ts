/*
 * Plays a fixed series of readings each time the frame reports a shake, one per interval.
 */
import { onFrameMessage } from "./phoneFrame.web";
import type { Acceleration } from "./phone.types";

export const hasAccelerometer = async (): Promise<boolean> => true;

const AT_REST: Acceleration = { x: 0, y: 0, z: 1 };
const TO_AND_FRO: Acceleration[] = [
  { x: 4, y: 3, z: 1 },
  { x: -4, y: -3, z: 1 },
  { x: 4, y: 3, z: 1 },
  { x: -4, y: -3, z: 1 },
  AT_REST,
];

/** Only the shake button of the phone's frame causes readings. */
export const onAcceleration = (interval: number, listener: (reading: Acceleration) => void): (() => void) => {
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = onFrameMessage("shaken", () => {
    // A shake during another one starts the series over instead of mixing two.
    clearInterval(timer);
    const readings = [...TO_AND_FRO];
    // With an interval of 100, the five readings come at 100 to 500 milliseconds, and the sixth
    // round stops the timer.
    timer = setInterval(() => {
      const reading = readings.shift();
      if (reading) listener(reading);
      else clearInterval(timer);
    }, interval);
  });
  return () => {
    stop();
    clearInterval(timer);
  };
};
