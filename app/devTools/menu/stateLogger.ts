import { showDeveloperDialog } from "./developerDialogs";
import { getIsLoggerEnabled, syncIsEnabled } from "@/logging/dev/loggerSwitch";
import { ShakeEvent } from "./ShakeEvent";
import { sendStateDump } from "./stateDump";

let isDevToolsEnabled = false;

export const stateLogger = {
  syncIsEnabled,
  getIsLoggerEnabled,
  getIsDevToolsEnabled: () => isDevToolsEnabled,
  /** Sends the state dump and returns its id without waiting for it to arrive. */
  logState: () => sendStateDump().id,
  /** From now on a shake opens the developer dialog, unless the user has disabled that for this run. */
  enableDevTools: () => {
    if (isDevToolsEnabled) return;
    isDevToolsEnabled = true;
    void ShakeEvent.addListener(showDeveloperDialog);
  },
};
