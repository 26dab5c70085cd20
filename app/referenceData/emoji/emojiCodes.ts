import { lazily } from "@/utils/lazily";
import { emojiData } from "./emojiData";

/** The emoji's characters must be complete, variation selectors included. */
export const emojiToUnifiedMap: ReadonlyMap<string, string> = lazily(
  () => new Map(emojiData.map(({ emoji, unified }) => [emoji, unified])),
);

export const unifiedToEmojiMap: ReadonlyMap<string, string> = lazily(
  () => new Map(emojiData.map(({ emoji, unified }) => [unified, emoji])),
);
