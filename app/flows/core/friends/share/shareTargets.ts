/*
 * Turns a list of offers into the buttons of a share screen. An offer joins a target's id with
 * whether it is possible here and what a press does, while icon and label come from one table
 * under the same id. Callers thus decide on order, availability and action, and nothing else. A
 * press first reports the share through `trackShare` and then runs the action.
 */
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import { msg, skipTr, staticTr, t } from "@/translation/tr";
import type { ShareInfo } from "./shareInfo";
import { trackLinkShareMutation, type ShareTargetId } from "./trackLinkShareMutation";

export type ShareTarget = { id: ShareTargetId; label: string; icon: NativeAsset; onPress: () => void };

/**
 * Either a text to translate or an app's name, which is the same in every language.
 * `makeShareTargets` tells them apart by the key `text`.
 */
type Look = { icon: NativeAsset } & ({ text: string } | { appName: string });

/**
 * The `Record` type demands an entry for each id, so a new `ShareTargetId` does not compile until
 * it has a look here.
 */
const looks: Record<ShareTargetId, Look> = {
  QR_CODE: { icon: nativeAssets.iconShareQrCode, text: msg("QR Code") },
  COPY_LINK: { icon: nativeAssets.iconShareClipboard, text: msg("Copy Link") },
  WHATSAPP: { icon: nativeAssets.iconShareWhatsapp, appName: "WhatsApp" },
  FB_MESSENGER: { icon: nativeAssets.iconShareMessenger, appName: "Messenger" },
  TELEGRAM: { icon: nativeAssets.iconShareTelegram, appName: "Telegram" },
  TWITTER: { icon: nativeAssets.iconShareTwitter, appName: "X" },
  INSTAGRAM: { icon: nativeAssets.iconShareInstagram, appName: "Instagram" },
  SNAPCHAT: { icon: nativeAssets.iconShareSnapchat, appName: "Snapchat" },
  SMS: { icon: nativeAssets.iconShareSms, text: msg("SMS") },
  MORE: { icon: nativeAssets.iconShareMore, text: msg("More") },
};

export const trackShare = (
  { linkKey, shareSource: source, shareOpenUuid: openUuid }: ShareInfo,
  action: ShareTargetId,
) => {
  // The count is kept per link key. Without one the share goes ahead uncounted, as can happen with
  // a picture.
  if (linkKey) trackLinkShareMutation({ linkKey, source, action, openUuid });
};

type Offer = [id: ShareTargetId, isOffered: boolean, share: () => unknown];

/** The buttons to share with, in the order of `offers`. Each press is counted. */
export const makeShareTargets = (shareInfo: ShareInfo, offers: Offer[]): ShareTarget[] =>
  offers.flatMap(([id, isOffered, share]) => {
    // `flatMap` drops an empty array, so a target that is not offered leaves no gap.
    if (!isOffered) return [];
    const { icon, ...look } = looks[id];
    const label = "text" in look ? staticTr(t(look.text)) : skipTr(look.appName);
    const onPress = () => {
      // Comes first, so that a press also counts if the share then fails or is given up.
      trackShare(shareInfo, id);
      share();
    };
    return { id, label, icon, onPress };
  });
