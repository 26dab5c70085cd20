/** Phones come with a font for emoji; browsers may need one. */
export const offerEmojiFont = (): void => undefined;
