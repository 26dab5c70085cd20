import type { ComponentProps } from "react";
import { View } from "react-native";
import type { TouchArea as TouchAreaOnPhones } from "./TouchArea";

/** A click stands for every touch, also that of a mouse. It comes last, so nothing moves away from under it. */
export const TouchArea = ({ onTouch, ...viewProps }: ComponentProps<typeof TouchAreaOnPhones>) => (
  <View {...viewProps} {...{ onClick: onTouch }} />
);
