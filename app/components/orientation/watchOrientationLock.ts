import { Dimensions } from "react-native";
import type { OrientationLock } from "@/platform/orientation.types";

const LONGEST_TURN = 1000;

type OrientationLockWatch = {
  getDesired: () => OrientationLock;
  onDesiredChange: (listener: () => void) => void;
  setRotating: (isRotating: boolean) => void;
  lockOrientation: (lock: OrientationLock) => Promise<void>;
};

const isWindowTurnedTo = (lock: OrientationLock) => {
  const { width, height } = Dimensions.get("window");
  return lock === (width > height ? "landscape" : "portrait");
};

/**
 * Turns the phone when the app wants another orientation. The game is hidden until `setRotating(false)`, so that is
 * also called if the window needs no turn, or if its size does not change in time.
 */
export const watchOrientationLock = ({
  getDesired,
  onDesiredChange,
  setRotating,
  lockOrientation,
}: OrientationLockWatch) => {
  let longestTurn: ReturnType<typeof setTimeout> | undefined;

  const endTurn = () => {
    clearTimeout(longestTurn);
    setRotating(false);
  };

  // A phone that refuses a lock stays as it is, and the screens follow what it reports.
  const lock = (desired: OrientationLock) => void lockOrientation(desired).catch(() => undefined);

  lock("portrait");
  Dimensions.addEventListener("change", endTurn);
  onDesiredChange(() => {
    const desired = getDesired();
    clearTimeout(longestTurn);
    setRotating(!isWindowTurnedTo(desired));
    longestTurn = setTimeout(endTurn, LONGEST_TURN);
    lock(desired);
  });
};
