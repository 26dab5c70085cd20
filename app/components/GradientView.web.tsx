import { View, type ViewStyle } from "react-native";
import type { GradientViewProps } from "./GradientView";

/** A browser knows gradients at any angle by itself, without a look at the size of the box. */
export const GradientView = ({ gradient, style, children }: GradientViewProps) => {
  const { colors, locations, useAngle, angle = 180 } = gradient;
  const stops = colors.map((color, index) =>
    locations ? `${color} ${100 * (locations[index] ?? 0)}%` : color,
  );
  const backgroundImage = `linear-gradient(${useAngle ? angle : 180}deg, ${stops.join(", ")})`;
  return <View style={[style, { backgroundImage } as ViewStyle]}>{children}</View>;
};
