import { getClipboardText } from "@/platform/clipboard";

/** Answers a game that asks for the clipboard. */
export const getLinkFromClipboard = (): Promise<string> => getClipboardText();
