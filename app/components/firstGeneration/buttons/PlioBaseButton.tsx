import type { ReactNode } from "react";
import type { PressableProps, StyleProp, TextStyle, ViewStyle } from "react-native";
import { TouchableOpacity } from "@/components/touch/touchables";

type ButtonProps = {
  /** Called with `id`. */
  onPress: (id: number) => void;
  id?: number;
  disabled?: boolean;
  hitSlop?: PressableProps["hitSlop"];
};

export type TitledButtonProps = ButtonProps & {
  title?: string;
  icon?: ReactNode;
  /** The address of an image, used if there is no `icon`. */
  iconUri?: string;
  customTextStyle?: StyleProp<TextStyle>;
};

type PlioBaseButtonProps = ButtonProps & {
  /** For one of several options: whether it is the chosen one. */
  chosen?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabledStyleOverride?: StyleProp<ViewStyle>;
};

export const PlioBaseButton = ({
  onPress,
  children,
  id = -1,
  disabled = false,
  style,
  disabledStyleOverride,
  hitSlop,
  chosen,
}: PlioBaseButtonProps) => (
  <TouchableOpacity
    accessibilityRole={chosen === undefined ? "button" : "radio"}
    aria-checked={chosen}
    disabled={disabled}
    onPress={() => onPress(id)}
    hitSlop={hitSlop}
    style={[style, disabled && disabledStyleOverride]}
  >
    {children}
  </TouchableOpacity>
);
