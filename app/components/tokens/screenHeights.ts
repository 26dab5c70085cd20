import { Dimensions } from "react-native";

/** The whole display and the app's part of it. */
export const screenHeights = {
  screenHeight: Dimensions.get("screen").height,
  windowHeight: Dimensions.get("window").height,
};
