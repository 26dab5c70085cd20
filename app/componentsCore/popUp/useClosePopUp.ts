import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useRef, useState } from "react";
import { closeRoute } from "@/routes/navigationService";
import { popUpAnimationTimings } from "./popUpAnimations";

/**
 * `close` lets the pop-up slide out, then closes its route, and only then calls `afterwards`. So a button that opens
 * another pop-up does not open it on top of this one.
 */
export const useClosePopUp = (onClose?: () => void) => {
  const [isClosing, setIsClosing] = useState(false);
  const hasStarted = useRef(false);
  const route = useContext(NavigationRouteContext);

  const close = (afterwards?: () => void) => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    setIsClosing(true);
    setTimeout(() => {
      if (onClose) onClose();
      // By its key, because by now another screen may be on top, or the route may be closed already.
      else if (route) closeRoute(route.key);
      afterwards?.();
    }, popUpAnimationTimings.exit);
  };

  return { isClosing, close };
};
