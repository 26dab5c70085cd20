import type {
  DeviceUserInfoMicPermission,
  DeviceUserInfoPushDevicePermission,
} from "@/referenceData/enums.generated";

/** The phone's permissions, push tokens and other facts about it. */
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
  "device/updateMicPermission": { micPermission: DeviceUserInfoMicPermission };
  /** Asks for the microphone if the user was never asked, and explains a refusal. */
  "permissions/triggerMicPermissionInterrupt": { context: string };
  /** `depth` counts the failed attempts before this one. */
  "push/getAndUpdatePushToken": { source: string; depth?: number };
  "push/updatePushTokens": { pushToken: string; pushVoipToken: string | null };
  UPDATE_INSTALLED_APPS: null;
  UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION: { permissionStatus: DeviceUserInfoPushDevicePermission };
};

export type DeviceChanges = {
  "device/setIsUIRendered": null;
  "permissions/setMicPromptShown": null;
  "push/savePushToken": { pushToken: string };
  "push/savePushVoipToken": { pushVoipToken: string };
};
