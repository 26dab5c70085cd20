/*
 * Builds the data that the share flow needs for a group's invite link: texts, emoji preview, link
 * key and tracking fields. The message is the preview title followed by the link.
 */
import { useMemo, useState } from "react";
import { getLinkKey } from "@/flows/core/friends/share/getLinkKey";
import type { MsgShareInfo } from "@/flows/core/friends/share/shareInfo";
import type { GroupFragment } from "@/graphql/documents.generated";
import { getRandomId } from "@/platform/randomValues";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";

/** For sharing the group's link, through which anybody can join. Undefined until there is a link. */
export const useGroupShareInfo = (
  group: Pick<GroupFragment, "shareLink" | "emoji"> | undefined,
  shareSource: string,
): MsgShareInfo | undefined => {
  // Passing the function itself makes React call it only for the first render, so the id stays the
  // same while the component is mounted.
  const [shareOpenUuid] = useState(getRandomId);
  const link = group?.shareLink;
  const emoji = group?.emoji ?? "";

  // Depends on the link and emoji strings, not on the group object, so a refetched but equal group
  // keeps the same result.
  return useMemo(() => {
    if (!link) return;
    const previewTitle = staticTr(t("Tap this link to join my group on {0}!", { 0: noTr.ZINT }));
    return {
      type: "MSG",
      previewImage: { type: "groupEmoji", emoji },
      previewTitle,
      shareAppBadgeIcon: "invite",
      title: staticTr(t("Share Group Link")),
      msg: skipTr(`${previewTitle} ${link}`),
      link,
      linkKey: getLinkKey(link),
      shareSource,
      shareOpenUuid,
      logPrefix: "INVITE_GROUP",
    };
  }, [emoji, link, shareOpenUuid, shareSource]);
};
