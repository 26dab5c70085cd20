/*
 * Gives content its left and right padding for the current orientation. On iOS in landscape, the
 * side that the orientation names gets `landscapePadding`; otherwise both sides get
 * `portraitPadding`.
 */
import { useAtomValue } from "jotai";
import { useMemo } from "react";
import { rel } from "@/components/tokens/sizes";
import { platform } from "@/platform/platform";
import { orientationAtom } from "./orientationAtoms";
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "./roomHeaderSizes";

type Paddings = { portraitPadding?: number; landscapePadding?: number };

/** Keeps content clear of the room header, which stands at a side in landscape. */
export const useOrientationAwareHorizontalPadding = ({
  portraitPadding = rel(16),
  landscapePadding = ROOM_HEADER_LANDSCAPE_WIDTH,
}: Paddings = {}) => {
  const orientation = useAtomValue(orientationAtom);
  // Keeps the style object the same between renders until the orientation or a padding changes.
  return useMemo(() => {
    // In portrait neither side matches, so both calls return `portraitPadding`.
    const paddingBeside = (side: "LANDSCAPE-LEFT" | "LANDSCAPE-RIGHT") =>
      platform.OS === "ios" && orientation === side ? landscapePadding : portraitPadding;
    return {
      horizontalPaddingStyle: {
        paddingLeft: paddingBeside("LANDSCAPE-LEFT"),
        paddingRight: paddingBeside("LANDSCAPE-RIGHT"),
      },
    };
  }, [orientation, portraitPadding, landscapePadding]);
};
