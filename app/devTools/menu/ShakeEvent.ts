/*
 * Turns accelerometer readings into shake calls. `addListener` subscribes after an asynchronous
 * check, and `removeListeners` ends both running and still pending subscriptions through the
 * shared `listeners` array.
 */
import { platform } from "@/platform/platform";
import { hasAccelerometer, onAcceleration } from "@/platform/shake";

const readingInterval = 100;
/** Two changes above `strongChange` within `shakeWindow` milliseconds are a shake. */
const strongChange = 600;
const shakeWindow = 200;

let listeners: { stop?: () => void; isRemoved: boolean }[] = [];

const detectShakes = (onShake: () => void) => {
  let previousSum = 0;
  let lastStrongChangeAt = 0;
  return ({ x, y, z }: { x: number; y: number; z: number }) => {
    const sum = x + y + z;
    // On iOS the sum must change by more than 3, elsewhere by more than 6: a change of 9 gives 900
    // there and passes.
    const change = Math.abs(sum - previousSum) * (platform.OS === "ios" ? 200 : 100);
    previousSum = sum;
    if (change <= strongChange) return;
    const now = Date.now();
    // The first strong change only sets the time, since `lastStrongChangeAt` starts at 0.
    if (now - lastStrongChangeAt < shakeWindow) onShake();
    lastStrongChangeAt = now;
  };
};

export const ShakeEvent = {
  addListener: async (onShake: () => void) => {
    const listener: (typeof listeners)[number] = { isRemoved: false };
    listeners.push(listener);
    const canShake = await hasAccelerometer().catch(() => false);
    // `removeListeners` may have run during the await; subscribing then would leave a subscription
    // that it can no longer stop.
    if (canShake && !listener.isRemoved)
      listener.stop = onAcceleration(readingInterval, detectShakes(onShake));
  },
  removeListeners: () => {
    for (const listener of listeners) {
      listener.isRemoved = true;
      listener.stop?.();
    }
    listeners = [];
  },
};
