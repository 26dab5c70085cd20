import { useEffect } from "react";
import { LockedView } from "@/navigation/gate/LockedView";
import { onHardwareBack } from "@/platform/hardwareBack";

/** There is no way back to a version that the server no longer serves. */
export const UpdateRequiredScreen = () => {
  useEffect(() => onHardwareBack(() => true), []);
  return <LockedView lockType="OUTDATED" hours={null} minutes={null} screenName={null} />;
};
