/*
 * Plays sharing without leaving the page: a dialog stands for the share sheet, and the frame is
 * told which app would open.
 */
import { showDialog } from "./dialogs.web";
import { tellFrame } from "./phoneFrame.web";
import type { ShareApp, ShareContent } from "./share.types";
import { t } from "./tr";

export const openShareSheet = ({ title = t("Share"), message, image }: ShareContent): Promise<boolean> =>
  new Promise((resolve) =>
    showDialog({
      title,
      message: message || (image && t("An image")),
      buttons: [
        { text: t("Cancel"), style: "cancel", onPress: () => resolve(false) },
        { text: t("Share"), onPress: () => resolve(true) },
      ],
    }),
  );

/**
 * An image is only named, and only if there is no message text.
 */
export const shareIntoApp = async (app: ShareApp, { message, image }: ShareContent): Promise<void> =>
  tellFrame({ type: "otherAppOpened", app, text: message || (image ? t("An image") : "") });
