import { useEffect, useState } from "react";
import { isAndroidSystemWebViewOutdated } from "@/platform/webViewVersion";

export type SystemWebViewStatus = "UNKNOWN" | "OUTDATED" | "READY";

const CHECK_AGAIN_AFTER = 3000;

/** Whether the phone's web view can run games. An outdated one is checked again until it is updated. */
export const useSystemWebViewStatus = () => {
  const [status, setStatus] = useState<SystemWebViewStatus>("UNKNOWN");
  useEffect(() => {
    let isAsked = true;
    let again: ReturnType<typeof setTimeout> | undefined;
    const check = async () => {
      const isOutdated = await isAndroidSystemWebViewOutdated();
      if (!isAsked) return;
      setStatus(isOutdated ? "OUTDATED" : "READY");
      if (isOutdated) again = setTimeout(() => void check(), CHECK_AGAIN_AFTER);
    };
    void check();
    return () => {
      isAsked = false;
      clearTimeout(again);
    };
  }, []);
  return status;
};
