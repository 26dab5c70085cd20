import { openAppSettings } from "@/platform/links";

export const openPhonePermissionSettingsForMic = () => {
  openAppSettings().catch(() => undefined);
};
