/*
 * Lists the buttons that send a text with a link, and gives a separate `copyLink` for a copy
 * button outside the list. Depending on the target, a press opens an app by deep link, hands the
 * text over natively, writes an SMS or shows the QR code. Both ways of copying end in `copy` and
 * are counted as "COPY_LINK". Nothing is shared or counted as long as the link is missing.
 */
import { useMemo } from "react";
import { createAlert } from "@/alerts/createAlert";
import { setClipboardText } from "@/platform/clipboard";
import { platform } from "@/platform/platform";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { openNativeShare } from "./openNativeShare";
import type { MsgShareInfo } from "./shareInfo";
import { makeShareTargets, trackShare, type ShareTarget } from "./shareTargets";
import { trySingleShareViaDeepLink, trySingleShareViaNative, tryShareViaSms } from "./singleShares";
import type { ShareTargetId } from "./trackLinkShareMutation";
import { useAvailableApps, type AvailableApps } from "./useAvailableApps";

/**
 * Confirms only after the clipboard has been written. A failure ends here without an alert, so
 * callers can ignore the promise.
 */
const copy = async (link: string) => {
  try {
    await setClipboardText(link);
  } catch {
    return;
  }
  createAlert({ body: staticTr(t("Link copied to clipboard!")), mode: "SUCCESS" });
};

const listTargets = (shareInfo: MsgShareInfo, apps: AvailableApps, hasCopy: boolean): ShareTarget[] => {
  const { link, msg: message, qrCode, title } = shareInfo;
  // The text is useless without its link.
  if (!link) return [];
  const isAndroid = platform.OS === "android";
  // The text becomes a query value, where a bare "&" would end it early: "Hi & bye" turns into
  // "Hi%20%26%20bye".
  const text = encodeURIComponent(message);
  const open = (id: ShareTargetId, address: string) => () =>
    trySingleShareViaDeepLink(shareInfo, id, address);
  // Android gets the text as it is, other systems get it encoded.
  const shareInto = (app: "INSTAGRAM" | "SNAPCHAT") => () =>
    trySingleShareViaNative(shareInfo, app, {
      app,
      message: isAndroid ? message : text,
      mimeType: "text/plain",
    });

  // Messenger's address carries the link alone, without the text. The other addresses carry the
  // whole message, which already contains the link. The check of `qrCode` inside its press handler
  // is there for the type checker, because the button is not offered without one.
  return makeShareTargets(shareInfo, [
    ["QR_CODE", Boolean(qrCode), () => qrCode && navigate("QR_CODE", qrCode)],
    ["COPY_LINK", hasCopy, () => copy(link)],
    ["WHATSAPP", apps.isWhatsAppInstalled, open("WHATSAPP", `whatsapp://send?text=${text}`)],
    [
      "FB_MESSENGER",
      apps.isFbMessengerInstalled && isAndroid,
      open("FB_MESSENGER", `fb-messenger://share?link=${encodeURIComponent(link)}`),
    ],
    ["TELEGRAM", apps.isTelegramInstalled, open("TELEGRAM", `tg://msg?text=${text}`)],
    ["TWITTER", apps.isTwitterInstalled, open("TWITTER", `twitter://post?message=${text}`)],
    ["INSTAGRAM", apps.isInstagramInstalled, shareInto("INSTAGRAM")],
    ["SNAPCHAT", apps.isSnapchatInstalled && isAndroid, shareInto("SNAPCHAT")],
    ["SMS", apps.smsAvailable, () => tryShareViaSms(shareInfo, message)],
    ["MORE", true, () => openNativeShare({ title, message })],
  ]);
};

/** The apps on this phone that a text with a link can be sent to. None, until there is a link. */
export const useShareAppsMsg = (shareInfo: MsgShareInfo, { includeCopyLinkApp = false } = {}) => {
  const available = useAvailableApps();
  const apps = useMemo(
    () => listTargets(shareInfo, available, includeCopyLinkApp),
    [shareInfo, available, includeCopyLinkApp],
  );
  const copyLink = () => {
    // `copyLink` is a function even without a link, so callers need no check. It then does nothing
    // and counts nothing.
    if (!shareInfo.link) return;
    // Needed here because this way does not pass through `makeShareTargets`, which counts the
    // presses of the listed buttons.
    trackShare(shareInfo, "COPY_LINK");
    void copy(shareInfo.link);
  };
  return { copyLink, apps };
};
