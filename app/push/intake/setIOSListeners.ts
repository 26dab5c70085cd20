/** Registers the listeners of iOS's own calls. Calls are not handled yet. */
export const setIOSListeners = (): void => undefined;
