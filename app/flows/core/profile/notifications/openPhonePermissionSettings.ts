import { openAppSettings, openNotificationSettings } from "@/platform/links";

export const openPhonePermissionSettingsForMic = () => {
  openAppSettings().catch(() => undefined);
};

export const openPhonePermissionSettingsForNotification = () => {
  openNotificationSettings().catch(() => undefined);
};
