import { fetchAppsAndUserDetails } from "@/flows/login/fetchAppsAndUserDetails";
import {
  updateNotificationPreferences,
  updatePushNotificationDevicePermission,
} from "@/push/device/notificationPermissionDucks";
import { serverLogout } from "@/flows/login/serverLogout";
import { pollServer } from "@/navigation/heartbeat/pollServer";
import { isNotNull } from "@/utils/isNotNull";
import type { Duck } from "@/store/duck";

/** Every GraphQL duck in its fixed place, which waits for its feature while it is null. */
const places: Record<string, Duck | null> = {
  addUserToRoom: null,
  cancelQuickMatch: null,
  createRoomAndInvite: null,
  createRoomAndRing: null,
  createRoomConnectionUserEvent: null,
  createRoomUserEvent: null,
  createUserRating: null,
  fetchAppsAndUserDetails,
  joinRoom: null,
  pollServer,
  requestQuickMatch: null,
  serverLogout,
  showDialogAfterRoom: null,
  updateAllowFriendBoost: null,
  updateAboutMe: null,
  updateDeviceInfo: null,
  updateInstalledApps: null,
  updatePushTokens: null,
  fetchLanguages: null,
  updateLanguagePreferences: null,
  updateNotificationPreferences,
  updatePushNotificationDevicePermission,
  updateUserLeaveRoom: null,
  sendGroupInvites: null,
  updateMicPermission: null,
  rejectFriendRequest: null,
};

export const gqlSagaDucks: Duck[] = Object.values(places).filter(isNotNull);
