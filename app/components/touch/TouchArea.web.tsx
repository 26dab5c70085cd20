import type { ComponentProps } from "react";
import { View } from "react-native";
import type { TouchArea as TouchAreaOnPhones } from "./TouchArea";

/** The click of a mouse is one, too. It comes last, so nothing moves away from under it. */
export const TouchArea = ({ onTouch, ...viewProps }: ComponentProps<typeof TouchAreaOnPhones>) => (
  <View {...viewProps} {...{ onClick: onTouch }} />
);
