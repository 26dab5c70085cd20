import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { rel } from "@/components/tokens/sizes";

export const BAR_HEIGHT = rel(48);
/** Between the bar and the screen's safe area. */
export const BAR_LIFT = rel(4);

/** In landscape, the game begins beside the room's header. */
export const getSideInset = (isLandscape: boolean) =>
  isLandscape ? rel(66) - ROOM_HEADER_LANDSCAPE_WIDTH : rel(8);
