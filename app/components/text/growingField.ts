import type { TextStyle } from "react-native";

/** Makes a multi-line field as high as its text. Phones do so without a style. */
export const growingField: TextStyle = {};
