import { useEffect, useState } from "react";
import { canOpenUrl } from "@/platform/links";

/** Whether the phone has said that it can open the address; a later no does not take it back. */
export const useCanOpenURL = (url: string): boolean => {
  const [canOpen, setCanOpen] = useState(false);
  useEffect(() => {
    let isAsked = true;
    canOpenUrl(url).then(
      (answer) => {
        if (isAsked && answer) setCanOpen(true);
      },
      () => undefined,
    );
    return () => {
      isAsked = false;
    };
  }, [url]);
  return canOpen;
};
