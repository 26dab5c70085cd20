import { plainDuck } from "@/ducks/plainDuck";
import { logCrashlyticsCurrentRoute, setCrashlyticsParameters } from "./crashReportDucks";
import { logDiskUsage } from "./diskUsage";
import { checkMicPermission, requestMicPermission } from "./micPermissionDucks";
import { checkNotificationPermission, requestNotificationPermission } from "./notificationPermissionDucks";
import { setTimeInfo } from "./timeInfo";

/** The app shows its screens: it was not just started in the background for a push. */
export const setIsUIRendered = plainDuck({
  actionRootName: "device/setIsUIRendered",
  reducer: ({ device }) => {
    device.isUIRendered = true;
  },
});

export const deviceDucks = [
  checkNotificationPermission,
  requestNotificationPermission,
  checkMicPermission,
  requestMicPermission,
  setCrashlyticsParameters,
  setTimeInfo,
  logDiskUsage,
  setIsUIRendered,
  logCrashlyticsCurrentRoute,
];
