import { rel } from "@/components/tokens/sizes";

/** How strongly backgrounds are blurred. An intensity of 5 is a radius of one point. */
export const blurIntensity = 5 * rel(4);
