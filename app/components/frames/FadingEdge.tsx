import { StyleSheet } from "react-native";
import { GradientView } from "../GradientView";
import { rel } from "../tokens/sizes";
import { withOpacity } from "../tokens/withOpacity";

type FadingEdgeProps = {
  /** The colour of the bar that fades out. */
  color: `#${string}`;
  opacity?: number;
  /** Which edge of its parent it adjoins, from outside. */
  edge: "top" | "bottom";
  height?: number;
};

/** Shares of the opacity along the strip. A linear fade would have visible edges at both ends. */
const shares = [1, 0.93, 0.76, 0.5, 0.24, 0.07, 0] as const;

/** Lets a coloured bar fade into the content above or below it. */
export const FadingEdge = ({ color, opacity = 1, edge, height = rel(24) }: FadingEdgeProps) => {
  const colors = shares.map((share) => withOpacity(color, share * opacity));
  const [first = "", second = "", ...others] = edge === "bottom" ? colors : colors.reverse();
  return (
    <GradientView
      gradient={{ colors: [first, second, ...others] }}
      style={[styles.strip, { height, [edge]: -height }]}
    />
  );
};

const styles = StyleSheet.create({
  strip: { position: "absolute", left: 0, right: 0, pointerEvents: "none" },
});
