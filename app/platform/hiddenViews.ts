/** Not needed on phones: there a keyboard skips the views that are hidden from screen readers. */
export const keepKeyboardOutOfHiddenViews = (): void => undefined;
