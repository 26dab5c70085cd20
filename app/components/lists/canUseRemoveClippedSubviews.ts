/*
 * Tells lists whether they may use `removeClippedSubviews`: on Android alone.
 */
import { platform } from "@/platform/platform";

export const canUseRemoveClippedSubviews = platform.OS === "android";
