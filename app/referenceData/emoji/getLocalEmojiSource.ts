import type { ImageSourcePropType } from "react-native";
import { localEmojiAssets } from "./localEmojiAssets";

/**
 * What an image view shows for an emoji's code; null where no picture ships with the app. The pictures are
 * resources of the native projects, found by name: as parts of the script they would double its build time.
 */
export const getLocalEmojiSource = (unified: string): ImageSourcePropType | null => {
  const name = localEmojiAssets.get(unified);
  return name ? { uri: name } : null;
};
