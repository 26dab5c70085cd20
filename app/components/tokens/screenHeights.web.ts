import { Dimensions } from "react-native";

const { height } = Dimensions.get("window");

/** The frame is the phone's whole display; the monitor around it does not count. */
export const screenHeights = { screenHeight: height, windowHeight: height };
