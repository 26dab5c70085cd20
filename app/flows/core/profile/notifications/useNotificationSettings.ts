import { useState } from "react";
import { dispatch, request } from "@/requests/request";
import {
  notificationChoices,
  type NotificationChoice,
  type NotificationPreferences,
} from "@/referenceData/notificationChoices";
import { noTr, staticTr, t } from "@/translation/tr";

/** The switches for kinds of notifications, in the order of `initial`. */
export const useNotificationSettings = (
  initial: NotificationPreferences,
  { autoSave = false }: { autoSave?: boolean },
) => {
  const [notificationSettings, setNotificationSettings] = useState(initial);

  const setNotificationSettingValue = (value: boolean, id: NotificationChoice) => {
    const changed = { ...notificationSettings, [id]: value };
    setNotificationSettings(changed);
    if (autoSave) dispatch(request("UPDATE_NOTIFICATION_PREFERENCES", { ...changed }));
  };

  const notificationSettingList = (Object.keys(notificationSettings) as NotificationChoice[]).map((id) => ({
    id,
    value: notificationSettings[id],
    icon: notificationChoices[id].icon,
    heading: staticTr(t(notificationChoices[id].label, { 0: noTr.PLIO })),
  }));

  return { notificationSettings, notificationSettingList, setNotificationSettingValue };
};
