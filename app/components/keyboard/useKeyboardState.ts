import { useTypedSelector } from "@/store/useTypedSelector";

/** Used until the keyboard has shown once on this phone. */
const USUAL_KEYBOARD_HEIGHT = 250;

export const useKeyboardState = () => ({
  isKeyboardShown: useTypedSelector((state) => state.device.isKeyboardVisible),
  keyboardHeight: useTypedSelector(
    (state) => state.persistedAcrossUpdates.deviceKeyboardLastHeight || USUAL_KEYBOARD_HEIGHT,
  ),
});
