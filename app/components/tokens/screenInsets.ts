import type { PlatformName } from "@/platform/phone.types";

type ScreenFacts = {
  os: PlatformName;
  reportsNotch: boolean;
  modelId: string;
  statusBarHeight: number | undefined;
  screenHeight: number;
  windowHeight: number;
};

/** Models whose notch the device facts do not report, and whose inset is higher than the others'. */
const TALL_INSET_MODELS = ["iPhone15,2", "iPhone15,3", "iPhone16,1", "iPhone16,2"];
const TALL_INSET = 54;
const IOS_NOTCH_INSET = 44;
const USUAL_STATUS_BAR_HEIGHT = 24;

/** The space that the notch and the status bar take at the top, worked out once when the app starts. */
export const screenInsets = (facts: ScreenFacts) => {
  const isTallInsetModel = TALL_INSET_MODELS.includes(facts.modelId);
  const hasNotch = facts.reportsNotch || isTallInsetModel;
  const statusBarHeight = facts.statusBarHeight ?? USUAL_STATUS_BAR_HEIGHT;
  const notchInset = facts.os === "ios" ? IOS_NOTCH_INSET : statusBarHeight;
  const llamaZoneTopPadding = isTallInsetModel ? TALL_INSET : hasNotch ? notchInset : 0;
  const heightDifference = facts.screenHeight - facts.windowHeight;
  return {
    hasNotch,
    llamaZoneTopPadding,
    fullScreenTopPadding: Math.max(llamaZoneTopPadding, statusBarHeight),
    androidLandscapeCenteringOffsetDifference:
      heightDifference === 0 ? 0 : heightDifference - 2 * (facts.statusBarHeight ?? 0),
  };
};
