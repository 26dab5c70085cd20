import { createNavigationCallback } from "@/routes/createNavigationCallback";

/** How the picker answers whoever opened it. */
export const pickEmojiCallback = createNavigationCallback<[emoji: string]>();
