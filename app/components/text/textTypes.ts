import { StyleSheet } from "react-native";
import { textStyles, type TextStyleName } from "@/components/tokens/textStyles";
import { themeColors } from "@/components/tokens/themeColors";

const LINE_HEIGHT = 1.3;
const LARGE_LINE_HEIGHT = 1.118;

const textType = (style: TextStyleName, lineHeight = LINE_HEIGHT) => {
  const { font, size } = textStyles[style];
  return { fontFamily: font, fontSize: size, lineHeight: size * lineHeight };
};

export const textTypes = StyleSheet.create({
  extraLargeBold: textType("extraLargeBold", LARGE_LINE_HEIGHT),
  extraLarge: textType("extraLarge", LARGE_LINE_HEIGHT),
  headingBold: textType("headingBold"),
  heading: textType("heading"),
  subheadingBold: textType("subheadingBold"),
  subheading: textType("subheading"),
  bodyBold: textType("bodyBold"),
  body: textType("body"),
  alertBold: textType("helperBold"),
  alert: textType("helper"),
  helperBold: textType("helperBold"),
  helper: textType("helper"),
  helperMono: textType("helperMono"),
  helperMonoBold: textType("helperMonoBold"),
  smallBold: textType("smallBold"),
  small: textType("small"),
  microBold: textType("microBold"),
  micro: textType("micro"),
  microMono: textType("microMono"),
});

export type PlioTextType = keyof typeof textTypes;

/** Texts that shrink to fit get no smaller than this; what is still too long ends in an ellipsis. */
export const SMALLEST_FONT_SIZE = 9;

export const textColorRoles = StyleSheet.create({
  dark: { color: themeColors.textBlackCurrant },
  light: { color: themeColors.textLight },
  primary: { color: themeColors.textPrimary },
  secondary: { color: themeColors.textSecondary },
  danger: { color: themeColors.textDanger },
  grey: { color: themeColors.textAmethystSmoke },
  lightGrey: { color: themeColors.textLightGrey },
});

export type TextColorRole = keyof typeof textColorRoles;
