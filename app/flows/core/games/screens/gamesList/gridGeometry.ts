/*
 * Works out once, at load, how many columns of game cards fit in portrait and landscape, and the
 * gaps that spread them evenly between the side insets.
 */
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { rel } from "@/components/tokens/sizes";
import { platform } from "@/platform/platform";
import { hp, wp } from "@/utils/screenPercentages";
import { gameItemWidth } from "../../cards/cardSizes";

/**
 * Shares the width left by cards and insets among the gaps: width 400, three cards of 100 and
 * insets of 20 leave 60, or 30 for each of two gaps. Needs at least two columns, as one would
 * divide by zero.
 */
const spread = (width: number, inset: number, columns: number) =>
  (width - columns * gameItemWidth - 2 * inset) / (columns - 1);

const portraitColumns = 3;

const landscapeInset = platform.OS === "ios" ? ROOM_HEADER_LANDSCAPE_WIDTH : rel(16);
/**
 * The screen's height serves as the width in landscape. Reserving rel(8) per column, though there
 * is one gap fewer than columns, keeps the resulting gap above rel(8).
 */
const landscapeColumns = Math.floor((hp(100) - 2 * landscapeInset) / (gameItemWidth + rel(8)));

export const listColumnGap = spread(wp(100), rel(16), portraitColumns);
export const listColumnGapLandscape = spread(hp(100), landscapeInset, landscapeColumns);
export const listRowGap = rel(10);

export const gridGeometry = {
  portrait: { columns: portraitColumns, columnGap: listColumnGap },
  landscape: { columns: landscapeColumns, columnGap: listColumnGapLandscape },
};
