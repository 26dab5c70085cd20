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
  /** A shake opens the developer dialog from now on, unless somebody has silenced it for this run. */
  enableDevTools: () => {
    if (isDevToolsEnabled) return;
    isDevToolsEnabled = true;
    void ShakeEvent.addListener(showDeveloperDialog);
  },
};
