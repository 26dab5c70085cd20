import { View, type ViewStyle } from "react-native";
import type { GradientViewProps } from "./GradientView";

/** CSS takes the angle as it is, while phones need the size of the box to place the gradient. */
export const GradientView = ({ gradient, style, children }: GradientViewProps) => {
  const { colors, locations, useAngle, angle = 180 } = gradient;
  const stops = colors.map((color, index) =>
    locations ? `${color} ${100 * (locations[index] ?? 0)}%` : color,
  );
  const backgroundImage = `linear-gradient(${useAngle ? angle : 180}deg, ${stops.join(", ")})`;
  return <View style={[style, { backgroundImage } as ViewStyle]}>{children}</View>;
};
