import { StyleSheet } from "react-native";
import { GradientView } from "@/components/GradientView";
import { palette, type Gradient } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { withOpacity } from "@/components/tokens/withOpacity";

const light = (opacity: number) => withOpacity(palette.lavender, opacity);

const fromAbove: Gradient = {
  colors: [light(0.34), light(0.14), light(0)],
  locations: [0, 0.28, 0.62],
};

/** Light on a card, as if from above. Place it below the card's content. */
export const CardLight = ({ radius }: { radius: number }) => (
  <GradientView gradient={fromAbove} style={[StyleSheet.absoluteFill, { borderRadius: radius }]} />
);

/** The glow and the shadow around a card, and the light on its upper edge. */
export const cardHalo = {
  boxShadow: `0px 0px ${rel(56)}px ${light(0.38)}, 0px ${rel(10)}px ${rel(30)}px rgba(0, 0, 0, 0.45), inset 0px 1px 0px rgba(234, 198, 255, 0.4)`,
};
