export const getClipboardText = (): Promise<string> => navigator.clipboard.readText();

export const setClipboardText = (text: string): Promise<void> => navigator.clipboard.writeText(text);
