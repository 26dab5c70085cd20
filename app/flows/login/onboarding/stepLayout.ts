import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";

export const STEP_CHANGE_MS = 400;

/** Leaves room for the alert about the gems that the previous step brought. */
export const stepTopPadding = fullScreenTopPadding + rel(64);
