import { StyleSheet } from "react-native";

/** Shows the upper part of a game's preview in a wide card: the pictures are upright, with their figures on top. */
export const previewFromTop = StyleSheet.create({
  box: { position: "absolute", top: 0, left: 0, right: 0, aspectRatio: 3 / 4 },
}).box;
