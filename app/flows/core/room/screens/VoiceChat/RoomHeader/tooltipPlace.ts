import type { ViewStyle } from "react-native";
import { rel } from "@/components/tokens/sizes";

const TIP = rel(13);
const HALF_DIAGONAL = (Math.SQRT2 * TIP) / 2;
const GAP = rel(6);
const INWARD_SHIFT = rel(55);

export const boxMinHeight = rel(36);
export const containerWidth = rel(300);

type Place = {
  side: "top" | "left" | "right";
  /** Where the tip points. With the bar at the right, `x` is the distance from the right edge, else from the left. */
  x: number;
  y: number;
  /** Shifts a hint to the right whose button is at the left edge of the screen. */
  leftEdgeAndWide: boolean;
};

/** Places the hint below its button or, when the bar is at a side of the screen, beside it. */
export const placeTooltip = ({ side, x, y, leftEdgeAndWide }: Place): { box: ViewStyle; tip: ViewStyle } => {
  const tipSize = { width: TIP, height: TIP };
  if (side === "top") {
    const boxTop = y + HALF_DIAGONAL + GAP;
    return {
      box: {
        top: boxTop,
        left: x - containerWidth / 2 + (leftEdgeAndWide ? INWARD_SHIFT : 0),
        alignItems: "center",
      },
      tip: {
        ...tipSize,
        top: boxTop - TIP / 2,
        left: x - TIP / 2,
        borderTopWidth: rel(1),
        borderLeftWidth: rel(1),
      },
    };
  }
  const boxEdge = x + HALF_DIAGONAL + GAP;
  return {
    box: {
      top: y - boxMinHeight / 2,
      [side]: boxEdge,
      alignItems: side === "left" ? "flex-start" : "flex-end",
    },
    tip: {
      ...tipSize,
      top: y - TIP / 2,
      [side]: boxEdge - TIP / 2,
      ...(side === "left"
        ? { borderLeftWidth: rel(1), borderBottomWidth: rel(1) }
        : { borderRightWidth: rel(1), borderTopWidth: rel(1) }),
    },
  };
};
