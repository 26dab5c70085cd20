import { lazily } from "@/utils/lazily";
import { emojiData } from "./emojiData";

/** The emoji that may be a group's icon, by their code. */
export const emojiList: ReadonlyMap<string, { unified: string; emoji: string }> = lazily(
  () =>
    new Map(
      emojiData
        .filter(({ isAllowedGroupEmoji }) => isAllowedGroupEmoji)
        .map(({ unified, emoji }) => [unified, { unified, emoji }]),
    ),
);
