import { onFrameMessage } from "./phoneFrame.web";

/** A laptop has no soft keyboard; a test can say that one shows. */
export const onKeyboardHeightChange = (listener: (height: number) => void): (() => void) =>
  onFrameMessage("keyboardChanged", ({ height }) => listener(height));

export const dismissKeyboard = (): void => {
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
};

export const hasSoftKeyboard: boolean = false;
