/*
 * Sends React Native's own keyboard events and checks which heights reach the listener, up to the
 * moment it is stopped.
 */
import { DeviceEventEmitter, Dimensions } from "react-native";
import { onKeyboardHeightChange } from "./keyboard";

it("the height of the keyboard on Android includes the navigation bar below it", () => {
  const { width, height } = Dimensions.get("screen");
  const heights: number[] = [];
  const stop = onKeyboardHeightChange((each) => heights.push(each));
  // The keyboard itself is 252 high, but its top edge lies 300 above the bottom of the screen, so
  // 300 is expected.
  const endCoordinates = { screenX: 0, screenY: height - 300, width, height: 300 - 48 };
  DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates });
  DeviceEventEmitter.emit("keyboardDidHide", { endCoordinates: { ...endCoordinates, height: 0 } });
  stop();
  DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates });
  expect(heights).toEqual([300, 0]);
});
