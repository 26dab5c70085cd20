import { wait } from "@/utils/wait";
import { getDeviceId } from "./getDeviceId";

const PAUSE = 500;

const isStorageLocked = () => {
  try {
    getDeviceId();
    return false;
  } catch {
    return true;
  }
};

const waitForUnlock = async () => {
  while (isStorageLocked()) await wait(PAUSE);
};

let unlocked: Promise<void> | undefined;

/**
 * Settles when stored values can be read. A call may start the app on an iPhone that has not been unlocked since it
 * was switched on. Until then all reading fails, which must not be taken for "nothing is stored".
 */
export const whenUnlocked = () => (unlocked ??= waitForUnlock());
