/** On a phone the keyboard leaves alone what is hidden from screen readers. */
export const keepKeyboardOutOfHiddenViews = (): void => undefined;
