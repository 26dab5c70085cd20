/** Hears pushes and presses on notifications while the app is open. They are not handled yet. */
export const setPushListeners = (): (() => void) => () => undefined;
