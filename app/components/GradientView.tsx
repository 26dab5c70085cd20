import { LinearGradient } from "expo-linear-gradient";
import { useState, type ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { gradientLine, type Size } from "./gradientLine";
import type { Gradient } from "./tokens/palette";

export type GradientViewProps = { gradient: Gradient; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A box filled with a gradient of the palette, which runs from top to bottom unless it sets `useAngle`. */
export const GradientView = ({ gradient, style, children }: GradientViewProps) => {
  const { colors, locations, useAngle, angle = 180 } = gradient;
  const [size, setSize] = useState<Size>({ width: 1, height: 1 });
  if (!useAngle)
    return (
      <LinearGradient colors={colors} locations={locations} style={style}>
        {children}
      </LinearGradient>
    );
  return (
    <LinearGradient
      colors={colors}
      locations={locations}
      {...gradientLine(angle, size)}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.width && layout.height) setSize({ width: layout.width, height: layout.height });
      }}
      style={style}
    >
      {children}
    </LinearGradient>
  );
};
