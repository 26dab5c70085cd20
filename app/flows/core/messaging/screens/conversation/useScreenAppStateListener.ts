import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useActionCallbackRef } from "@/components/keyboard/useActionCallbackRef";
import { onAppStateChange } from "@/platform/appState";
import type { PhoneAppState } from "@/platform/phone.types";

/** Hears of the app's changes for as long as the screen has the focus. */
export const useScreenAppStateListener = (callback: (state: PhoneAppState) => void) => {
  const listener = useActionCallbackRef(callback);
  useFocusEffect(useCallback(() => onAppStateChange((state) => listener.current(state)), [listener]));
};
