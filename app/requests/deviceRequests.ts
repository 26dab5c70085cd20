import type { PermissionStatus } from "@/store/slices";

/** The phone: what it lets the app do, and what the server knows of it. */
export type DeviceRequests = {
  "device/checkMicPermission": null;
  "device/checkNotificationPermission": null;
  "device/logCrashlyticsCurrentRoute": null;
  "device/logDiskUsage": null;
  "device/requestMicPermission": null;
  "device/requestNotificationPermission": null;
  "device/setCrashlyticsParameters": null;
  "device/setTimeInfo": null;
  "device/updateDeviceInfo": null;
  "device/updateMicPermission": { micPermission: PermissionStatus };
  /** Asks for the microphone where that was never done, and explains a refusal. */
  "permissions/triggerMicPermissionInterrupt": { context: string };
  UPDATE_INSTALLED_APPS: null;
  UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION: { permissionStatus: PermissionStatus };
};

export type DeviceChanges = {
  "device/setIsUIRendered": null;
  "permissions/setMicPromptShown": null;
};
