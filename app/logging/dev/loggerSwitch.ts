/** The switch for the two text logs. It is stored on the device; the loggers read the copy in memory. */
import { keyValueStorage } from "@/platform/keyValueStorage";

export const STATE_LOGGER_FLAG = "stateLoggerEnabled";

let isOn = false;

export const getIsLoggerEnabled = () => isOn;

/** Storage that cannot be read counts as "off": the app's first screen waits for this answer. */
export const isStateLoggerEnabled = async () => {
  const stored = await keyValueStorage.getItem(STATE_LOGGER_FLAG).catch(() => null);
  return stored === "enabled";
};

export const syncIsEnabled = async () => {
  isOn = await isStateLoggerEnabled();
  return isOn;
};

export const setIsLoggerEnabled = (isEnabled: boolean) => {
  isOn = isEnabled;
  return keyValueStorage.setItem(STATE_LOGGER_FLAG, isEnabled ? "enabled" : "disabled");
};
