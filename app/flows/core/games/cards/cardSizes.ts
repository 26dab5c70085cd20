import { StyleSheet } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { hp } from "@/utils/screenPercentages";

export const featuredGameWidth = rel(320);
/** The top of a game's page is as high. */
export const featuredGameHeight = Math.min(rel(420), Math.round(hp(52)));
/** Turned phones show the names, too, below the header and what is being played. */
export const featuredGameHeightLandscape = Math.min(featuredGameHeight, rel(208));

export const gameItemWidth = rel(104);
export const gameItemHeight = rel(160);

/** The small card's frame, also around what stands in for one. */
export const gameItemFrame = StyleSheet.create({
  frame: {
    width: gameItemWidth,
    height: gameItemHeight,
    borderWidth: rel(1),
    borderColor: palette.lavender,
    borderRadius: rel(12),
    overflow: "hidden",
  },
}).frame;
