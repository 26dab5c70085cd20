import { useState } from "react";
import { dispatch, request } from "@/requests/request";
import type { IconName } from "@/components/icons/icons";
import type { NotificationPreferences } from "@/store/slices";
import { msg, noTr, staticTr, t } from "@/translation/tr";

type Preference = keyof NotificationPreferences;

const looks: Record<Preference, { icon: IconName; label: string }> = {
  notificationNewFriend: { icon: "invite", label: msg("New friends & requests") },
  notificationFriendPing: { icon: "comments", label: msg("Messages from Friends") },
  notificationFriendOnline: { icon: "friends", label: msg("When friends are online") },
  notificationMatchingActivity: { icon: "logo", label: msg("Messages from {0}") },
  notificationCommentLike: { icon: "heart", label: msg("Likes on your comments") },
  notificationRoom: { icon: "game", label: msg("Live rooms") },
  notificationQuest: { icon: "gemWhite", label: msg("Quests") },
};

/** What the user wants to hear of, in the order in which `initial` names it. */
export const useNotificationSettings = (
  initial: NotificationPreferences,
  { autoSave = false }: { autoSave?: boolean },
) => {
  const [notificationSettings, setNotificationSettings] = useState(initial);

  const setNotificationSettingValue = (value: boolean, id: Preference) => {
    const changed = { ...notificationSettings, [id]: value };
    setNotificationSettings(changed);
    if (autoSave) dispatch(request("UPDATE_NOTIFICATION_PREFERENCES", { ...changed }));
  };

  const notificationSettingList = (Object.keys(notificationSettings) as Preference[]).map((id) => ({
    id,
    value: notificationSettings[id],
    icon: looks[id].icon,
    heading: staticTr(t(looks[id].label, { 0: noTr.PLIO })),
  }));

  return { notificationSettings, notificationSettingList, setNotificationSettingValue };
};
