/*
 * Collects what the share screen needs to offer the room's link as a message and as a QR code.
 * Everything is derived from the link in the store, so the result is undefined until there is one
 * and changes when the link does. Message and QR code use the same link and key.
 */
import { useMemo, useState } from "react";
import { nativeAssets } from "@/components/images/nativeAssets";
import { getLinkKey } from "@/flows/core/friends/share/getLinkKey";
import type { MsgShareInfo } from "@/flows/core/friends/share/shareInfo";
import { getRandomId } from "@/platform/randomValues";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";

/** The room's link for sharing, once there is one. */
export const useRoomShareInfo = (): MsgShareInfo | undefined => {
  const displayName = useTypedSelector(({ appUser }) => appUser.displayName) ?? "";
  const link = useTypedSelector(({ room }) => room.shareLink);
  // `getRandomId` is passed and not called, so it runs once, on mount. All results of this mounted
  // component thus carry the same id, even if the link changes.
  const [shareOpenUuid] = useState(getRandomId);
  // Memoized to give callers the same object until the name or the link changes.
  return useMemo(() => {
    if (!link) return;
    const linkKey = getLinkKey(link);
    const previewTitle = staticTr(t("👋 Tap this link to join my room!"));
    return {
      type: "MSG",
      previewImage: { type: "image", source: nativeAssets.iconNoAvatar.uri },
      previewTitle,
      shareAppBadgeIcon: "invite",
      title: staticTr(t("Share Room Link")),
      explanation: staticTr(t("Friends tap the link to join you. No install needed 😎")),
      msg: skipTr(`${previewTitle} ${link}`),
      link,
      linkKey,
      shareSource: "ROOM_INVITE_FRIENDS_TO_ROOM",
      shareOpenUuid,
      logPrefix: "INVITE_TO_ROOM",
      qrCode: {
        title: staticTr(t("Room QR Code")),
        description1: staticTr(t("Ask your friend to scan the code below with their camera")),
        description2: staticTr(t("They instantly join your room, without installing the app!")),
        icon: nativeAssets.artPopupImagesVoiceRoom,
        link,
        linkKey,
        linkTitle: staticTr(t("{0}'s room", { 0: displayName })),
      },
    };
  }, [displayName, link, shareOpenUuid]);
};
