import type { PhoneAppState } from "./phone.types";
import { getPhone, onFrameMessage } from "./phoneFrame.web";

let isOtherAppInFront = false;

/**
 * In the background: behind the home screen of the phone's frame or the phone's settings, or in a tab that nobody
 * sees.
 */
export const getAppState = (): PhoneAppState =>
  document.hidden || isOtherAppInFront ? "background" : getPhone().appState;

const listeners = new Set<(state: PhoneAppState) => void>();
let last = getAppState();

const compare = () => {
  const state = getAppState();
  if (state === last) return;
  last = state;
  listeners.forEach((listener) => listener(state));
};

export const setOtherAppInFront = (isInFront: boolean) => {
  isOtherAppInFront = isInFront;
  compare();
};

document.addEventListener("visibilitychange", compare);
onFrameMessage("phoneChanged", compare);

export const onAppStateChange = (listener: (state: PhoneAppState) => void): (() => void) => {
  // A listener of its own for each call, so that one function can listen twice.
  const added = (state: PhoneAppState) => listener(state);
  listeners.add(added);
  return () => void listeners.delete(added);
};
