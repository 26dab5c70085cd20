import { rel } from "@/components/tokens/sizes";

/** How far the backdrops blur; the blur view counts a point of radius as five. */
export const blurIntensity = 5 * rel(4);
