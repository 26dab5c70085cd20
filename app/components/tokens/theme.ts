import { getModelId, getStatusBarHeight, hasDisplayNotch } from "@/platform/deviceFacts";
import { platform } from "@/platform/platform";
import { hp, wp } from "@/utils/screenPercentages";
import { screenHeights } from "./screenHeights";
import { screenInsets } from "./screenInsets";
import { textStyles } from "./textStyles";
import { themeColors } from "./themeColors";

const statusBarHeight = getStatusBarHeight();

const insets = screenInsets({
  os: platform.OS,
  reportsNotch: hasDisplayNotch(),
  modelId: getModelId(),
  statusBarHeight,
  ...screenHeights,
});

export const { hasNotch, fullScreenTopPadding, androidLandscapeCenteringOffsetDifference } = insets;

const alertStackHeight = hp(8) + 15;

const x = Math.round(wp(2.5));

export const theme = {
  colors: themeColors,
  /** In points of this screen, not in design units. */
  values: {
    standardRadius: 30,
    subtleRadius: 5,
    slightRadius: 8,
    textBubbleRadius: 8,
    msgInputMenuRadius: 8,
    mediumRadius: 15,
    llamaRadius: 15,
    llamaZoneTopPadding: insets.llamaZoneTopPadding,
    fullScreenTopPadding,
    llamaZoneHeight: fullScreenTopPadding + hp(4),
    alertStackHeight,
    alertStackHeightWithNotchTopPadding: alertStackHeight + insets.llamaZoneTopPadding,
    alertMsgMinHeight: Math.min(wp(12), 50),
    alertFadeDuration: 600,
    modalBottomPadding: hasNotch ? 24 : 10,
    modalCloseIconSize: 15,
    modalCloseIconVerticalPadding: 12,
    modalCloseIconHorizontalPadding: 12,
    modalMaxHeight: hp(80) + (statusBarHeight ?? 0),
    zeroHeight: 0,
    zeroOpacity: 0,
    fullOpacity: 1,
    reducedOpacity: 0.3,
  },
  text: textStyles,
  dimensions: {
    x,
    x2: 2 * x,
    x3: 3 * x,
    xHalf: Math.round(x / 2),
    xThird: Math.round(x / 3),
    xMulti: (count: number): number => Math.round(x * count),
  },
} as const;
