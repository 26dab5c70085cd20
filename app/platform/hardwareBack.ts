import { BackHandler } from "react-native";

/** The listener added last is asked first; the first one that answers true has dealt with the press. */
export const onHardwareBack = (listener: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
};
