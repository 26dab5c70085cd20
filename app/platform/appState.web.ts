import { createEmitter } from "@/utils/createEmitter";
import type { PhoneAppState } from "./phone.types";
import { getPhone, onFrameMessage } from "./phoneFrame.web";

let isOtherAppInFront = false;

/**
 * The app is in the background while the phone's frame shows the home screen or the settings, and while the browser
 * shows another tab.
 */
export const getAppState = (): PhoneAppState =>
  document.hidden || isOtherAppInFront ? "background" : getPhone().appState;

const changes = createEmitter<[state: PhoneAppState]>();
let last = getAppState();

const compare = () => {
  const state = getAppState();
  if (state === last) return;
  last = state;
  changes.emit(state);
};

export const setOtherAppInFront = (isInFront: boolean) => {
  isOtherAppInFront = isInFront;
  compare();
};

document.addEventListener("visibilitychange", compare);
onFrameMessage("phoneChanged", compare);

export const onAppStateChange = changes.listen;
