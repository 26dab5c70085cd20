import { rel } from "./sizes";

/** The fonts that ship with the app. Bold ones have names of their own, so no style sets a `fontWeight`. */
const fontFaces = {
  regular: "GTWalsheimLC-Rg",
  bold: "GTWalsheimLC-Bd",
  mono: "RobotoMono-Regular",
  monoBold: "RobotoMono-Bold",
} as const;

export type FontFace = (typeof fontFaces)[keyof typeof fontFaces];

const { regular, bold, mono, monoBold } = fontFaces;

export const textStyles = {
  extraLargeBold: { font: bold, size: rel(34) },
  extraLarge: { font: regular, size: rel(34) },
  headingBold: { font: bold, size: rel(28) },
  heading: { font: regular, size: rel(28) },
  subheadingBold: { font: bold, size: rel(21) },
  subheading: { font: regular, size: rel(21) },
  body: { font: regular, size: rel(17) },
  bodyBold: { font: bold, size: rel(17) },
  helperBold: { font: bold, size: rel(14) },
  helper: { font: regular, size: rel(14) },
  helperMono: { font: mono, size: rel(14) },
  helperMonoBold: { font: monoBold, size: rel(14) },
  microBold: { font: bold, size: rel(11) },
  smallBold: { font: bold, size: rel(13) },
  small: { font: regular, size: rel(13) },
  micro: { font: regular, size: rel(11) },
  microMono: { font: mono, size: rel(11) },
} as const;

export type TextStyleName = keyof typeof textStyles;
