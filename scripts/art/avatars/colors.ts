import { mixed } from "../colors";

/** The colours for the placeholders "{main}", "{dark}" and so on in a drawing. */
export type Tones = Record<string, string>;

const skin = (main: string): Tones => ({
  main,
  dark: mixed(main, "#7A1F3D", 0.42),
  light: mixed(main, "#FFFFFF", 0.4),
  lip: mixed(main, "#C7274F", 0.36),
});

/** `fabric` is the colour of caps and scarves, which matches the hair colour. */
const hair = (main: string, fabric: string): Tones => ({
  main,
  dark: mixed(main, "#1B0036", 0.4),
  light: mixed(main, "#FFFFFF", 0.3),
  fabric,
  fabricDark: mixed(fabric, "#1B0036", 0.3),
});

const plain = (main: string): Tones => ({
  main,
  dark: mixed(main, "#1B0036", 0.35),
  light: mixed(main, "#FFFFFF", 0.45),
});

export const skinColors = {
  peach: skin("#FFD3B4"),
  porcelain: skin("#FFE4D3"),
  honey: skin("#F0B88D"),
  almond: skin("#DD9E6C"),
  amber: skin("#C68050"),
  chestnut: skin("#A5633C"),
  cocoa: skin("#82492E"),
  espresso: skin("#6B3D2A"),
  ebony: skin("#54301F"),
  lilac: skin("#B497FF"),
  mint: skin("#7EE0C6"),
  bubblegum: skin("#FF9FCB"),
};

export const hairColors = {
  brown: hair("#7A4630", "#FF5C9E"),
  black: hair("#2B2233", "#7B4BFF"),
  espresso: hair("#4B2C26", "#1FB6E8"),
  chestnut: hair("#A2542F", "#2FC7A0"),
  copper: hair("#D0622B", "#35508F"),
  blonde: hair("#E9B65C", "#F0455A"),
  platinum: hair("#F1E3C4", "#8B45F0"),
  silver: hair("#A9A5BA", "#FFB52E"),
  pink: hair("#FF74B8", "#2E2A4F"),
  blue: hair("#3EA2FF", "#F1ECFA"),
  violet: hair("#9A5CFF", "#FFD94F"),
  green: hair("#4CC46B", "#C93A8E"),
};

export const eyeColors = {
  brown: plain("#8A4B24"),
  hazel: plain("#A8792A"),
  blue: plain("#2E8FE8"),
  green: plain("#2FA65A"),
  grey: plain("#7C8AA8"),
  violet: plain("#9A4DFF"),
};

const clothColors = {
  violet: plain("#7B4BFF"),
  pink: plain("#FF5C9E"),
  cyan: plain("#1FB6E8"),
  mint: plain("#2FC7A0"),
  sun: plain("#FFB52E"),
  red: plain("#F0455A"),
  night: plain("#38336A"),
  snow: plain("#F1ECFA"),
  leaf: plain("#5DB84A"),
  sand: plain("#DDB98D"),
};

const frameColors = {
  ink: plain("#2A1648"),
  gold: plain("#F2A922"),
  rose: plain("#FF5C8A"),
  sky: plain("#2BA8F5"),
  snow: plain("#F4EEFF"),
};

export const palettes = {
  skin: skinColors,
  hair: hairColors,
  eyes: eyeColors,
  cloth: clothColors,
  frames: frameColors,
};
export type PaletteName = keyof typeof palettes;
