import { AppState } from "react-native";
import type { PhoneAppState } from "./phone.types";

export type { PhoneAppState };

const known = (state: string | null): PhoneAppState =>
  state === "active" || state === "background" ? state : "inactive";

export const getAppState = (): PhoneAppState => known(AppState.currentState);

export const onAppStateChange = (listener: (state: PhoneAppState) => void): (() => void) => {
  const subscription = AppState.addEventListener("change", (state) => listener(known(state)));
  return () => subscription.remove();
};
