/** Not needed: a browser reads out elements with the role "alert" by itself. */
export const readOut = (_text: string): void => undefined;
