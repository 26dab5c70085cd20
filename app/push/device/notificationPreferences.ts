/** What the user wants to be notified of, on this device. */
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateNotificationPreferencesDocument,
  type UpdateNotificationPreferencesMutationVariables,
} from "@/graphql/documents.generated";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { NotificationPreferences } from "@/store/slices";
import { msg } from "@/translation/tr";
import { getOwnDevice } from "./ownDevice";

const SAVE = "UPDATE_NOTIFICATION_PREFERENCES";

const setIsSaving =
  (isSaving: boolean) =>
  ({ appUser }: State) => {
    appUser.isUpdatingNotificationPreferences = isSaving;
  };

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
  actionRootName: SAVE,
  gqlQuery: UpdateNotificationPreferencesDocument,
  *constructApiPayload(
    preferences: NotificationPreferences,
  ): Saga<UpdateNotificationPreferencesMutationVariables> {
    return { ...(yield* getOwnDevice()), ...pickPreferences(preferences) };
  },
  normalizeResponse: ({ data }): CompletedAction & NotificationPreferences => {
    const [saved] = data.updateDeviceUserInfoByUserIdAndDeviceId?.query?.deviceUserInfos?.nodes ?? [];
    if (!saved) throw { msg: "The server knows no such device of this user" };
    return { type: SAVE, status: "COMPLETED", ...pickPreferences(saved) };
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
