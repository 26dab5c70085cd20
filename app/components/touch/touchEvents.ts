import type { ViewProps } from "react-native";

/** Tells that somebody has touched an area, whatever lies in it, once the finger has left. */
export const touchEvents = (onTouch: () => void): ViewProps => ({ onTouchEnd: onTouch });
