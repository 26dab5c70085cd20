import { StyleSheet } from "react-native";
import { GradientView } from "../GradientView";
import { rel } from "../tokens/sizes";
import { withOpacity } from "../tokens/withOpacity";

type FadingEdgeProps = {
  /** That of the plate, as #RRGGBB. */
  color: `#${string}`;
  opacity?: number;
  /** The edge of its parent that it lies beyond. */
  edge: "top" | "bottom";
  height?: number;
};

/** Falls off slowly at both ends: a straight fade has seams of its own. */
const shares = [1, 0.93, 0.76, 0.5, 0.24, 0.07, 0] as const;

/** Lets a plate fade into what lies above or below it. */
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
