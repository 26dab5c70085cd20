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
      // Failed statistics must not disturb the app.
    }
};

/** Reports each new screen to analytics and crash reports, except the first one after a start. */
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
