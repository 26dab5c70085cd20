/** Phones bring their own. */
export const offerEmojiFont = (): void => undefined;
