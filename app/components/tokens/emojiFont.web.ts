import { Asset } from "expo-asset";
import type { FontFace } from "./textStyles";

const names: FontFace[] = ["GTWalsheimLC-Rg", "GTWalsheimLC-Bd"];

/** The characters that the font is used for: not the digits of keycaps such as 1️⃣, which it leaves blank. */
const emoji =
  "U+200D, U+203C-21AA, U+231A-27BF, U+2934-2B55, U+3030, U+303D, U+3297, U+3299, U+FE0F, U+1F000-1FAFF, U+E0020-E007F";

/**
 * Loads a font with coloured emoji, which not every computer has. It gets the names of the app's own fonts, so that
 * texts need not mention it, and is declared first, so that it only draws characters that those fonts lack.
 */
export const offerEmojiFont = (): void => {
  const { uri } = Asset.fromModule(require("twemoji-colr-font/twemoji.woff2"));
  const style = document.createElement("style");
  style.textContent = names
    .map((name) => `@font-face { font-family: "${name}"; src: url("${uri}"); unicode-range: ${emoji}; }`)
    .join("\n");
  document.head.prepend(style);
};
