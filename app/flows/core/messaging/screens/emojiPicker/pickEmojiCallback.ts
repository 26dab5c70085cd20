import { createNavigationCallback } from "@/routes/createNavigationCallback";

/** Passes the chosen emoji to the screen that opened the picker. */
export const pickEmojiCallback = createNavigationCallback<[emoji: string]>();
