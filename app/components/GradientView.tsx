import { LinearGradient } from "expo-linear-gradient";
import { useState, type ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import type { Gradient } from "./tokens/palette";

type Size = { width: number; height: number };

/** Where a gradient at an angle (0 points up, 90 right) begins and ends, as fractions of its box. */
export const gradientLine = (angle: number, { width, height }: Size) => {
  const [across, up] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
  const halfLength = (Math.abs(width * across) + Math.abs(height * up)) / 2;
  const [x, y] = [(across * halfLength) / width, (up * halfLength) / height];
  return { start: { x: 0.5 - x, y: 0.5 + y }, end: { x: 0.5 + x, y: 0.5 - y } };
};

export type GradientViewProps = { gradient: Gradient; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** A box filled with a gradient of the palette; without an angle of its own that runs from top to bottom. */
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
