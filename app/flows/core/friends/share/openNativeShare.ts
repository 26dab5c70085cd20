import { openShareSheet, type ShareContent } from "@/platform/share";

let isOpen = false;

/** Ignores a second tap, which may come before the system's share sheet is on the screen. */
export const openNativeShare = async (content: ShareContent) => {
  if (isOpen) return;
  isOpen = true;
  // The user sees from the sheet itself whether it worked.
  await openShareSheet(content).catch(() => undefined);
  isOpen = false;
};
