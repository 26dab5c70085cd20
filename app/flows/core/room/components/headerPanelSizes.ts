/** The space inside the header's panel. */
import { rel } from "@/components/tokens/sizes";
import { hp, wp } from "@/utils/screenPercentages";

export const contentWidthPortrait = wp(100);
export const contentPaddingHorizontal = 2 * rel(16);
export const contentWidthLandscape = hp(50);

/** In landscape, the arrow that closes the panel is beside its contents. */
export const landscapePaddings = { bar: rel(24), arrow: rel(18), edge: rel(6) };
export const panelArrow = { length: rel(33), thickness: rel(7) };
export const contentPaddingHorizontalLandscape =
  landscapePaddings.bar + panelArrow.thickness + landscapePaddings.arrow + landscapePaddings.edge;
