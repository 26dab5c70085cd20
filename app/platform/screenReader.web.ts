/** A browser reads out by itself what has the role of an alert. */
export const readOut = (_text: string): void => undefined;
