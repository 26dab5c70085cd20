/** What the user allows the phone to tell, here and on the server. */
import { call, put, select } from "redux-saga/effects";
import { request } from "@/requests/request";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateNotificationDevicePermissionDocument,
  UpdateNotificationPreferencesDocument,
  type UpdateNotificationDevicePermissionMutationVariables,
  type UpdateNotificationPreferencesMutationVariables,
} from "@/graphql/documents.generated";
import type { DeviceUserInfoPushDevicePermission } from "@/referenceData/enums.generated";
import { requestPermission, type PermissionAnswer } from "@/platform/permissions";
import type { State } from "@/store/initialState";
import type { NotificationPreferences, PermissionStatus } from "@/store/slices";
import { msg } from "@/translation/tr";
import { getDeviceId } from "@/platform/getDeviceId";

const REQUEST = "device/requestNotificationPermission";
const SAVE_PREFERENCES = "UPDATE_NOTIFICATION_PREFERENCES";
const SAVE_PERMISSION = "UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION";

const readStatus = (answer: PermissionAnswer): PermissionStatus => {
  if (answer === "granted") return "AUTHORIZED";
  return answer === "blocked" || answer === "denied" ? "DENIED" : "RESTRICTED";
};

/** Asks the user, where the phone still allows it. */
export const requestNotificationPermission = basicSagaAction({
  actionRootName: REQUEST,
  *sagaFunction(): Saga<CompletedAction & { permissionStatus: PermissionStatus }> {
    const answer: PermissionAnswer = yield call(requestPermission, "notifications");
    const permissionStatus = readStatus(answer);
    yield put(request(SAVE_PERMISSION, { permissionStatus }));
    return { type: REQUEST, status: "COMPLETED", permissionStatus };
  },
  reducer: {
    STARTED: ({ appUser, persistedAcrossUpdates }) => {
      persistedAcrossUpdates.notificationPermissionAsked = true;
      appUser.isRequestingNotificationPermission = true;
    },
    COMPLETED: ({ appUser }, { permissionStatus }) => {
      appUser.isRequestingNotificationPermission = false;
      appUser.notificationPermissionStatus = permissionStatus;
    },
    ERROR: ({ appUser }) => {
      appUser.isRequestingNotificationPermission = false;
      appUser.notificationPermissionStatus = "UNKNOWN_ERROR";
    },
  },
  options: {},
});

const setIsSaving =
  (isSaving: boolean) =>
  ({ appUser }: State) => {
    appUser.isUpdatingNotificationPreferences = isSaving;
  };

function* getDevice(): Saga<{ userId: number; deviceId: string }> {
  const { appUser }: State = yield select();
  if (appUser.id === null) throw { msg: "Nobody is signed in" };
  return { userId: appUser.id, deviceId: getDeviceId() };
}

const preferenceNames = [
  "notificationFriendPing",
  "notificationMatchingActivity",
  "notificationFriendOnline",
  "notificationNewFriend",
  "notificationCommentLike",
  "notificationRoom",
  "notificationQuest",
] as const satisfies (keyof NotificationPreferences)[];

const pickPreferences = (from: Record<keyof NotificationPreferences, boolean | null>) =>
  Object.fromEntries(preferenceNames.map((name) => [name, Boolean(from[name])])) as NotificationPreferences;

export const updateNotificationPreferences = gqlSagaAction({
  actionRootName: SAVE_PREFERENCES,
  gqlQuery: UpdateNotificationPreferencesDocument,
  *constructApiPayload(
    preferences: NotificationPreferences,
  ): Saga<UpdateNotificationPreferencesMutationVariables> {
    return { ...(yield* getDevice()), ...pickPreferences(preferences) };
  },
  normalizeResponse: ({ data }): CompletedAction & NotificationPreferences => {
    const [saved] = data.updateDeviceUserInfoByUserIdAndDeviceId?.query?.deviceUserInfos?.nodes ?? [];
    if (!saved) throw { msg: "The server knows no such device of this user" };
    return { type: SAVE_PREFERENCES, status: "COMPLETED", ...pickPreferences(saved) };
  },
  reducer: {
    STARTED: setIsSaving(true),
    COMPLETED: (state, saved) => {
      setIsSaving(false)(state);
      Object.assign(state.appUser, pickPreferences(saved));
    },
    ERROR: setIsSaving(false),
  },
  options: { errorAlert: msg("Error while saving. Please try again!") },
});

type Permission = { permissionStatus: DeviceUserInfoPushDevicePermission };

export const updatePushNotificationDevicePermission = gqlSagaAction({
  actionRootName: SAVE_PERMISSION,
  gqlQuery: UpdateNotificationDevicePermissionDocument,
  *constructApiPayload({
    permissionStatus,
  }: Permission): Saga<UpdateNotificationDevicePermissionMutationVariables> {
    return { ...(yield* getDevice()), permissionStatus };
  },
  normalizeResponse: (_, { permissionStatus }): CompletedAction & Permission => ({
    type: SAVE_PERMISSION,
    status: "COMPLETED",
    permissionStatus,
  }),
  reducer: {
    STARTED: setIsSaving(true),
    COMPLETED: (state, { permissionStatus }) => {
      setIsSaving(false)(state);
      state.appUser.notificationPermissionStatus = permissionStatus;
      state.appUser.serverNotificationPermissionStatus = permissionStatus;
    },
    ERROR: (state) => {
      setIsSaving(false)(state);
      state.appUser.notificationPermissionStatus = "UNKNOWN_ERROR";
    },
  },
  options: {},
});
