import { getClipboardText } from "@/platform/clipboard";

/** What a game gets when it asks for the clipboard. */
export const getLinkFromClipboard = (): Promise<string> => getClipboardText();
