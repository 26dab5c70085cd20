import { Share } from "react-native";
import type * as SharePackage from "react-native-share";
import type { ShareApp, ShareContent } from "./share.types";

export type { ShareApp, ShareContent };

// The package looks for its native half while it loads.
const sharePackage = (): typeof SharePackage => require("react-native-share");

const toOptions = ({ title, message, image, mimeType, fileName }: ShareContent) => ({
  title,
  message,
  ...(image && { url: image, filename: fileName }),
  type: mimeType,
});

/** The system's share sheet. Settles when it closes: true when something was shared, false when dismissed. */
export const openShareSheet = async (content: ShareContent): Promise<boolean> => {
  if (content.image)
    return (await sharePackage().default.open({ ...toOptions(content), failOnCancel: false })).success;
  const { title, message = "" } = content;
  return (await Share.share({ title, message })).action === Share.sharedAction;
};

/** Hands the content straight to one app. Fails when that cannot be done. */
export const shareIntoApp = async (app: ShareApp, content: ShareContent): Promise<void> => {
  const { default: share, Social } = sharePackage();
  const apps = {
    WHATSAPP: Social.Whatsapp,
    MESSENGER: Social.Messenger,
    TELEGRAM: Social.Telegram,
    TWITTER: Social.Twitter,
    INSTAGRAM: Social.Instagram,
    SNAPCHAT: Social.Snapchat,
  } as const;
  await share.shareSingle({ ...toOptions(content), social: apps[app] });
};
