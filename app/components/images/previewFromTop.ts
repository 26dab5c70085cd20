import { StyleSheet } from "react-native";

/** Games' previews are upright, with their figures in the upper part: a wider card cuts off the lower one. */
export const previewFromTop = StyleSheet.create({
  box: { position: "absolute", top: 0, left: 0, right: 0, aspectRatio: 3 / 4 },
}).box;
