import { Dimensions, Keyboard, type KeyboardEvent } from "react-native";
import { platform } from "./platform";

/** Android's own height lacks the navigation bar, which the keyboard covers as well. */
const heightOf = ({ endCoordinates: { height, screenY } }: KeyboardEvent) =>
  platform.OS === "ios" ? height : Dimensions.get("screen").height - screenY;

/** The height of the soft keyboard in layout units each time it shows or changes, 0 when it hides. */
export const onKeyboardHeightChange = (listener: (height: number) => void): (() => void) => {
  // Only iOS has events from before the keyboard moves, with which the screen can move along.
  const [shown, hidden] =
    platform.OS === "ios"
      ? (["keyboardWillShow", "keyboardWillHide"] as const)
      : (["keyboardDidShow", "keyboardDidHide"] as const);
  const subscriptions = [
    Keyboard.addListener(shown, (event) => listener(heightOf(event))),
    Keyboard.addListener(hidden, () => listener(0)),
  ];
  return () => subscriptions.forEach((subscription) => subscription.remove());
};

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** Whether a field that gets the focus brings a keyboard onto the screen. */
export const hasSoftKeyboard: boolean = true;
