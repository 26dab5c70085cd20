import { useEffect, useRef, useState } from "react";
import { goBack } from "@/routes/navigationService";
import { popUpAnimationTimings } from "./popUpAnimations";

/**
 * Lets a pop-up leave first, then takes its route away, and only then does what the pressed button stands for:
 * a button that opens the next pop-up opens it in the place of this one.
 */
export const useClosePopUp = (onClose?: () => void) => {
  const [isClosing, setIsClosing] = useState(false);
  const hasStarted = useRef(false);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const close = (afterwards?: () => void) => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    setIsClosing(true);
    setTimeout(() => {
      if (onClose) onClose();
      // Somebody else may have taken the route away meanwhile: going back then would close the screen below.
      else if (isShown.current) goBack();
      afterwards?.();
    }, popUpAnimationTimings.exit);
  };

  return { isClosing, close };
};
