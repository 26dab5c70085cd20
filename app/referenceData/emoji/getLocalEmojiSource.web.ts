import type { ImageSourcePropType } from "react-native";
import { getEmojiUrlOfCode } from "./getEmojiUrl";
import { localEmojiAssets } from "./localEmojiAssets";

/** In a browser no pictures ship with the app: they come from the server, in the size that phones have. */
export const getLocalEmojiSource = (unified: string): ImageSourcePropType | null =>
  localEmojiAssets.has(unified) ? { uri: getEmojiUrlOfCode(unified, 72) } : null;
