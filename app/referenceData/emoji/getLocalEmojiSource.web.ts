import type { ImageSourcePropType } from "react-native";
import { getEmojiUrlOfCode } from "./getEmojiUrl";
import { localEmojiAssets } from "./localEmojiAssets";

/** A page ships with no pictures: it takes each from the host of the others, in the size that phones have. */
export const getLocalEmojiSource = (unified: string): ImageSourcePropType | null =>
  localEmojiAssets.has(unified) ? { uri: getEmojiUrlOfCode(unified, 72) } : null;
