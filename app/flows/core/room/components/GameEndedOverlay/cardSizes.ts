import { rel } from "@/components/tokens/sizes";

export const BAR_HEIGHT = rel(48);
/** Between the bar and the screen's safe area. */
export const BAR_LIFT = rel(4);

/** In landscape the room's header stands at one side. */
export const getSideInset = (isLandscape: boolean) => rel(isLandscape ? 66 : 8);
