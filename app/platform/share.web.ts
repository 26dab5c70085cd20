import { showDialog } from "./dialogs.web";
import { tellFrame } from "./phoneFrame.web";
import type { ShareApp, ShareContent } from "./share.types";

export const openShareSheet = ({ title = "Share", message, image }: ShareContent): Promise<boolean> =>
  new Promise((resolve) =>
    showDialog({
      title,
      message: message || (image && "An image"),
      buttons: [
        { text: "Cancel", style: "cancel", onPress: () => resolve(false) },
        { text: "Share", onPress: () => resolve(true) },
      ],
    }),
  );

export const shareIntoApp = async (app: ShareApp, { message, image }: ShareContent): Promise<void> =>
  tellFrame({ type: "otherAppOpened", app, text: message || (image ? "An image" : "") });
