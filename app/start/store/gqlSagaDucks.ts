/*
 * Collects ducks from rooms, matching, friends, profile, device and login into one list, which the
 * app's full list takes in as a block. Nothing runs here: the reducers and sagas are taken out of
 * the ducks there. Importing a duck is therefore not enough, it must also stand in the array.
 */
import { rejectFriendRequest } from "@/flows/core/friends/rejectFriendRequest";
import { updateAllowFriendBoost } from "@/flows/core/friends/updateAllowFriendBoost";
import { cancelQuickMatch } from "@/flows/core/matching/cancelQuickMatch";
import { requestQuickMatch } from "@/flows/core/matching/requestQuickMatch";
import { sendGroupInvites } from "@/flows/core/messaging/sendGroupInvites";
import { createUserRating } from "@/flows/core/profile/createUserRating";
import { fetchLanguages } from "@/flows/core/profile/languages/fetchLanguages";
import { updateLanguagePreferences } from "@/flows/core/profile/languages/updateLanguagePreferences";
import { updateAboutMe } from "@/flows/core/profile/updateAboutMe";
import { addUserToRoom } from "@/flows/core/roomLifecycle/enterRoom/addUserToRoom";
import { createRoomAndInvite } from "@/flows/core/roomLifecycle/enterRoom/createRoomAndInvite";
import { createRoomAndRing } from "@/flows/core/roomLifecycle/enterRoom/createRoomAndRing";
import { joinRoom } from "@/flows/core/roomLifecycle/enterRoom/joinRoom";
import { showDialogAfterRoom } from "@/flows/core/roomLifecycle/leaveRoom/showDialogAfterRoom";
import { updateUserLeaveRoom } from "@/flows/core/roomLifecycle/leaveRoom/updateUserLeaveRoom";
import {
  createRoomConnectionUserEvent,
  createRoomUserEvent,
} from "@/flows/core/roomLifecycle/inRoom/roomEventDucks";
import { fetchAppsAndUserDetails } from "@/flows/login/fetchAppsAndUserDetails";
import { updateDeviceInfo } from "@/push/device/deviceInfo";
import { updateInstalledApps } from "@/push/device/installedApps";
import { updateMicPermission } from "@/push/device/micPermissionDucks";
import { updatePushNotificationDevicePermission } from "@/push/device/notificationPermissionDucks";
import { updateNotificationPreferences } from "@/push/device/notificationPreferences";
import { updatePushTokens } from "@/push/device/pushTokenDucks";
import { serverLogout } from "@/flows/login/serverLogout";
import { pollServer } from "@/navigation/heartbeat/pollServer";

/**
 * The array's order is the one that counts, and it differs from that of the imports. Where two
 * reducers respond to the same action, the later one sees the state that the earlier one left, so
 * moving an entry can change the result. An entry must not be in another list as well, because
 * duplicates are kept: its saga would then start twice and might handle one action two times.
 * `pollServer` is here, while `publicPollServer` belongs to the login list.
 */
export const gqlSagaDucks = [
  addUserToRoom,
  cancelQuickMatch,
  createRoomAndInvite,
  createRoomAndRing,
  createRoomConnectionUserEvent,
  createRoomUserEvent,
  createUserRating,
  fetchAppsAndUserDetails,
  joinRoom,
  pollServer,
  requestQuickMatch,
  serverLogout,
  showDialogAfterRoom,
  updateAllowFriendBoost,
  updateAboutMe,
  updateDeviceInfo,
  updateInstalledApps,
  updatePushTokens,
  fetchLanguages,
  updateLanguagePreferences,
  updateNotificationPreferences,
  updatePushNotificationDevicePermission,
  updateUserLeaveRoom,
  sendGroupInvites,
  updateMicPermission,
  rejectFriendRequest,
];
