import { openShareSheet, type ShareContent } from "@/platform/share";

let isOpen = false;

/** A second tap before the system's sheet has come opens no second one. */
export const openNativeShare = async (content: ShareContent) => {
  if (isOpen) return;
  isOpen = true;
  // Whoever looks at the sheet sees that it failed.
  await openShareSheet(content).catch(() => undefined);
  isOpen = false;
};
