/*
 * Lists the buttons that send a picture to another app. The result has the same shape as that of
 * `useShareAppsMsg`, with `copyLink` null because there is no link to copy. Outside Android just
 * X, if installed, and "More" are offered.
 */
import { useMemo } from "react";
import { platform } from "@/platform/platform";
import type { ShareApp } from "@/platform/share";
import { openNativeShare } from "./openNativeShare";
import type { ImgShareInfo } from "./shareInfo";
import { makeShareTargets, type ShareTarget } from "./shareTargets";
import { trySingleShareViaNative } from "./singleShares";
import type { ShareTargetId } from "./trackLinkShareMutation";
import { useAvailableApps, type AvailableApps } from "./useAvailableApps";

const listTargets = (shareInfo: ImgShareInfo, apps: AvailableApps): ShareTarget[] => {
  const isAndroid = platform.OS === "android";
  // The file name carries its extension except on Android, where it is "plio" alone. The type of
  // the picture is given by `mimeType` in both cases.
  const picture = {
    image: shareInfo.img,
    mimeType: "image/png",
    fileName: isAndroid ? "plio" : "plio.png",
  };
  // The outer call runs while the list is built and the inner one on a press. `extras` is spread
  // last, so it can replace fields of the picture.
  const shareInto =
    (id: ShareTargetId, app: ShareApp, extras = {}) =>
    () =>
      trySingleShareViaNative(shareInfo, id, { app, ...picture, ...extras });

  // "MORE" does not depend on an installed app, so the list is never empty.
  return makeShareTargets(shareInfo, [
    ["WHATSAPP", apps.isWhatsAppInstalled && isAndroid, shareInto("WHATSAPP", "WHATSAPP", { message: "" })],
    ["FB_MESSENGER", apps.isFbMessengerInstalled && isAndroid, shareInto("FB_MESSENGER", "MESSENGER")],
    ["TELEGRAM", apps.isTelegramInstalled && isAndroid, shareInto("TELEGRAM", "TELEGRAM")],
    ["TWITTER", apps.isTwitterInstalled, shareInto("TWITTER", "TWITTER")],
    ["INSTAGRAM", apps.isInstagramInstalled && isAndroid, shareInto("INSTAGRAM", "INSTAGRAM")],
    ["SNAPCHAT", apps.isSnapchatInstalled && isAndroid, shareInto("SNAPCHAT", "SNAPCHAT")],
    ["MORE", true, () => openNativeShare(picture)],
  ]);
};

/** The apps on this phone that a picture can be sent to. */
export const useShareAppsImg = (shareInfo: ImgShareInfo) => {
  const available = useAvailableApps();
  // Compares `shareInfo` by identity: a caller that builds a new object on each render gets a new
  // list each time.
  return { copyLink: null, apps: useMemo(() => listTargets(shareInfo, available), [shareInfo, available]) };
};
