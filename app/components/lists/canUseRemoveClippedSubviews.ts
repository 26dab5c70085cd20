import { platform } from "@/platform/platform";

/** Whether long lists may detach rows that are out of view. */
export const canUseRemoveClippedSubviews = platform.OS === "android";
