import type * as Sensors from "expo-sensors";
import type { Acceleration } from "./phone.types";

export type { Acceleration };

// The package looks for every sensor of the phone while it loads.
const accelerometer = () => (require("expo-sensors") as typeof Sensors).Accelerometer;

export const hasAccelerometer = async (): Promise<boolean> => accelerometer().isAvailableAsync();

/** Readings of the accelerometer, one every `interval` milliseconds. */
export const onAcceleration = (interval: number, listener: (reading: Acceleration) => void): (() => void) => {
  accelerometer().setUpdateInterval(interval);
  const subscription = accelerometer().addListener(({ x, y, z }) => listener({ x, y, z }));
  return () => subscription.remove();
};
