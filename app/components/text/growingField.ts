import type { TextStyle } from "react-native";

/** A field for several lines is as high as its text. Phones see to that by themselves. */
export const growingField: TextStyle = {};
