/*
 * Builds what is shared when users send their own friend link, for two occasions that differ in
 * wording, badge and log prefix. Both exported hooks pass these to `useFriendLinkShareInfo`, which
 * adds the link and the name from the store and the avatar from a query. Until the store has a
 * link with a key, the result has no link, no key and no QR code.
 */
import { useMemo, useState } from "react";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { getRandomId } from "@/platform/randomValues";
import { useTypedSelector } from "@/store/useTypedSelector";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { getLinkKey } from "./getLinkKey";
import type { MsgShareInfo, SharedLink } from "./shareInfo";

/**
 * The parts in which the two occasions differ. The rest is the same for both.
 */
type Occasion = Pick<
  MsgShareInfo,
  "shareSource" | "shareOpenUuid" | "previewTitle" | "shareAppBadgeIcon" | "logPrefix"
>;

/** The user's own link. Whoever opens it becomes their friend. */
const useFriendLinkShareInfo = ({
  shareSource,
  shareOpenUuid,
  previewTitle,
  shareAppBadgeIcon,
  logPrefix,
}: Occasion): MsgShareInfo => {
  const displayName = useTypedSelector(({ appUser }) => appUser.displayName);
  const link = useTypedSelector(({ appUser }) => appUser.shareLink);
  // Undefined as long as the user is not loaded. The preview image allows for that, so sharing
  // need not wait for the avatar.
  const avatar = useCurrentUserQuery({ fetchPolicy: "cache-first" }).currentUser?.userProfileEditable?.avatar;
  const linkKey = useMemo(() => (link ? getLinkKey(link) : undefined), [link]);

  // The result is a dependency of the memoized button lists, so it has to stay the same object
  // while its parts do.
  return useMemo(() => {
    // Both or neither, as `SharedLink` demands: a link from which no key can be read counts as no
    // link.
    const shared: SharedLink = link && linkKey ? { link, linkKey } : {};
    // Spreading a missing `shared.link` adds nothing, so `qrCode` is then absent and its button is
    // not offered. `msg` still gets the title without a link, but no button sends it in that
    // state.
    return {
      type: "MSG",
      shareSource,
      shareOpenUuid,
      previewTitle,
      shareAppBadgeIcon,
      logPrefix,
      title: staticTr(t("Share Friend Link")),
      previewImage: { type: "avatar", avatar },
      msg: skipTr(`${previewTitle} ${link ?? ""}`),
      ...shared,
      ...(shared.link && {
        qrCode: {
          ...shared,
          title: staticTr(t("My QR Code")),
          description1: staticTr(t("Ask your friend to scan the code below with their camera")),
          description2: staticTr(t("Once they scan, you’ll be friends.")),
          icon: { avatar },
          linkTitle: skipTr(displayName ?? ""),
        },
      }),
    };
  }, [
    avatar,
    displayName,
    link,
    linkKey,
    logPrefix,
    previewTitle,
    shareAppBadgeIcon,
    shareOpenUuid,
    shareSource,
  ]);
};

type Place = { shareSource: string };

/** `generateShareOpenUuid`: for screens that are opened to share, and are counted. */
export const useAddFriendShareInfo = ({
  shareSource,
  generateShareOpenUuid,
}: Place & { generateShareOpenUuid: boolean }) => {
  // React calls the passed function on the first render only, so the id lasts as long as the
  // screen is mounted. It is made even when it is not wanted, since a hook must not be called
  // conditionally.
  const [openUuid] = useState(getRandomId);
  return useFriendLinkShareInfo({
    shareSource,
    shareOpenUuid: generateShareOpenUuid ? openUuid : null,
    previewTitle: staticTr(t("Join me on {0}!", { 0: noTr.ZINT })),
    shareAppBadgeIcon: "invite",
    logPrefix: "ADD_FRIEND",
  });
};

/** For the screen after a room. */
export const useShareFriendLinkInfo = ({ shareSource }: Place) => {
  // One id for each mounting. It is passed on in every case, so this screen's openings are
  // counted.
  const [shareOpenUuid] = useState(getRandomId);
  return useFriendLinkShareInfo({
    shareSource,
    shareOpenUuid,
    previewTitle: staticTr(t("Accept my friend invite 😎")),
    shareAppBadgeIcon: "shareCut",
    logPrefix: "SHARE_FRIEND_LINK",
  });
};
