import { lazily } from "@/utils/lazily";
import { emojiData } from "./emojiData";

/** The keys include variation selectors: without its selector, an emoji is not found. */
export const emojiToUnifiedMap: ReadonlyMap<string, string> = lazily(
  () => new Map(emojiData.map(({ emoji, unified }) => [emoji, unified])),
);

export const unifiedToEmojiMap: ReadonlyMap<string, string> = lazily(
  () => new Map(emojiData.map(({ emoji, unified }) => [unified, emoji])),
);
