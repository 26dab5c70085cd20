import { loadAsync } from "expo-font";
import { offerEmojiFont } from "./emojiFont";
import type { FontFace } from "./textStyles";

const fontFiles: Record<FontFace, number> = {
  "GTWalsheimLC-Rg": require("../../../assets/fonts/Onest-Regular.ttf"),
  "GTWalsheimLC-Bd": require("../../../assets/fonts/Onest-Bold.ttf"),
  "RobotoMono-Regular": require("../../../assets/fonts/RobotoMono-Regular.ttf"),
  "RobotoMono-Bold": require("../../../assets/fonts/RobotoMono-Bold.ttf"),
};

export const loadFonts = (): Promise<void> => {
  offerEmojiFont();
  return loadAsync(fontFiles);
};
