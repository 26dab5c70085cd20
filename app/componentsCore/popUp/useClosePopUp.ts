import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useRef, useState } from "react";
import { closeRoute } from "@/routes/navigationService";
import { popUpAnimationTimings } from "./popUpAnimations";

/**
 * Lets a pop-up leave first, then takes its route away, and only then does what the pressed button stands for:
 * a button that opens the next pop-up opens it in the place of this one.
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
      // By its key: another screen may lie on top by now, or somebody else may have taken the route away.
      else if (route) closeRoute(route.key);
      afterwards?.();
    }, popUpAnimationTimings.exit);
  };

  return { isClosing, close };
};
