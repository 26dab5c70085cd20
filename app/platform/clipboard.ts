import * as Clipboard from "expo-clipboard";

export const getClipboardText = (): Promise<string> => Clipboard.getStringAsync();

/** Fails when the phone does not take the text. */
export const setClipboardText = async (text: string): Promise<void> => {
  if (!(await Clipboard.setStringAsync(text))) throw new Error("The clipboard did not take the text");
};
