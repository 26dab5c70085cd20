import { lazily } from "@/utils/lazily";
import { emojiData, getNewerPictures } from "./emojiData";

const SKIN_TONE = /1F3F[B-F]/;

export const getEmojiPictureName = (unified: string) =>
  `emoji_${unified.toLowerCase().replaceAll("-", "_")}_72`;

/** The names of the emoji pictures that ship with the app, by code: all but those of skin tones. */
export const localEmojiAssets: ReadonlyMap<string, string> = lazily(() => {
  const known = emojiData.map(({ unified }) => unified).filter((unified) => !SKIN_TONE.test(unified));
  return new Map([...known, ...getNewerPictures()].map((unified) => [unified, getEmojiPictureName(unified)]));
});
