import type { ImageSourcePropType } from "react-native";
import { localEmojiAssets } from "./localEmojiAssets";

/**
 * The emoji's picture that ships with the app, or null. The pictures are resources of the native projects, found by
 * name: bundling them with the scripts would double the build time.
 */
export const getLocalEmojiSource = (unified: string): ImageSourcePropType | null => {
  const name = localEmojiAssets.get(unified);
  return name ? { uri: name } : null;
};
