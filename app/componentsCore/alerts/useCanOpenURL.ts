import { useEffect, useState } from "react";
import { canOpenUrl } from "@/platform/links";

/** Whether the phone can open the address. False until it has answered; once true, it stays true. */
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
