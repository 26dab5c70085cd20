/*
 * Holds the measures of the room header for portrait and landscape, so that the header and the
 * content beside it can agree on them.
 */
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";

export const ROOM_HEADER_BUTTON_SIZE = rel(36);
export const ROOM_HEADER_PADDING_TOP = rel(8);
export const ROOM_HEADER_PADDING_BOTTOM = rel(16);
export const ROOM_HEADER_PADDING_HORIZONTAL = rel(16);
export const ROOM_HEADER_TIMER_PILL_WIDTH = rel(161);
/**
 * A sum of the parts, so a new button size or padding changes the height too.
 */
export const ROOM_HEADER_HEIGHT =
  ROOM_HEADER_PADDING_TOP + ROOM_HEADER_BUTTON_SIZE + fullScreenTopPadding + ROOM_HEADER_PADDING_BOTTOM;

/** In landscape the header is a bar at one side of the screen. */
export const ROOM_HEADER_LANDSCAPE_WIDTH = rel(59);
export const ROOM_HEADER_LANDSCAPE_PADDING_VERTICAL = rel(25);
export const ROOM_HEADER_LANDSCAPE_TIMER_PILL_HEIGHT = rel(132);
