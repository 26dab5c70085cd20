import { wait } from "@/utils/wait";
import { getDeviceId } from "./getDeviceId";

const PAUSE = 500;

const isSealed = () => {
  try {
    getDeviceId();
    return false;
  } catch {
    return true;
  }
};

const waitForUnlock = async () => {
  while (isSealed()) await wait(PAUSE);
};

let unlocked: Promise<void> | undefined;

/**
 * A call may start the app on an iPhone that nobody has unlocked since it was switched on. It lets nothing be read then,
 * not even the device's id, and "refused" must not pass for "nothing there".
 */
export const whenUnlocked = () => (unlocked ??= waitForUnlock());
