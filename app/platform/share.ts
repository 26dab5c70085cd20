import { Share } from "react-native";
import type { ShareApp, ShareContent } from "./share.types";

export type { ShareApp, ShareContent };

type SharePackage = {
  open: (options: object) => Promise<{ success: boolean }>;
  shareSingle: (options: object) => Promise<unknown>;
};

const loadSharePackage = (): SharePackage | null => {
  try {
    return require("react-native-share").default;
  } catch {
    return null;
  }
};

const toOptions = ({ title, message, image, mimeType, fileName }: ShareContent) => ({
  title,
  message,
  ...(image && { url: image, filename: fileName }),
  type: mimeType,
});

/** The system's share sheet. Settles when it closes: true when something was shared, false when dismissed. */
export const openShareSheet = async (content: ShareContent): Promise<boolean> => {
  const sharePackage = content.image ? loadSharePackage() : null;
  if (sharePackage) return (await sharePackage.open({ ...toOptions(content), failOnCancel: false })).success;
  const { title, message = "", image } = content;
  const { action } = await Share.share(image ? { title, message, url: image } : { title, message });
  return action === Share.sharedAction;
};

/** Hands the content straight to one app. Fails when that cannot be done. */
export const shareIntoApp = async (app: ShareApp, content: ShareContent): Promise<void> => {
  const sharePackage = loadSharePackage();
  if (!sharePackage) throw new Error(`This build lacks react-native-share and cannot share into ${app}`);
  await sharePackage.shareSingle({ ...toOptions(content), social: app.toLowerCase() });
};
