import { useRef } from "react";
import { logScreenView } from "@/platform/analytics";
import { setCrashReportAttributes } from "@/platform/crashReporting";
import { navigationRef } from "@/routes/navigationService";

const report = (routeName: string) => {
  for (const tell of [
    () => logScreenView({ screenName: routeName, screenClass: routeName }),
    () => setCrashReportAttributes({ navRoute: routeName }),
  ])
    try {
      tell();
    } catch {
      // The app works without its statistics.
    }
};

/** Tells analytics and crash reports of each new screen; the first after a start is only remembered. */
export const useScreenTracking = () => {
  const tracked = useRef<string>(undefined);
  return {
    rememberScreen: () => {
      tracked.current = navigationRef.getCurrentRoute()?.name;
    },
    trackScreen: () => {
      const routeName = navigationRef.getCurrentRoute()?.name;
      if (!routeName || routeName === tracked.current) return;
      tracked.current = routeName;
      report(routeName);
    },
  };
};
