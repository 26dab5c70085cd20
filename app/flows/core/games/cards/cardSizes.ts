import { StyleSheet } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { hp } from "@/utils/screenPercentages";

export const featuredGameWidth = rel(320);
/** Also the height of the picture at the top of a game's page. */
export const featuredGameHeight = Math.min(rel(420), Math.round(hp(52)));
/** Lower, so that the names of the games are in view below the header and the bar of the open room. */
export const featuredGameHeightLandscape = Math.min(featuredGameHeight, rel(208));

export const gameItemWidth = rel(104);
export const gameItemHeight = rel(160);

/** The frame of the small card, also for its placeholders. */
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
