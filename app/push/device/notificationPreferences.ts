/** What the user wants to be notified of, on this device. */
import { takeLatest } from "@/ducks/effects/takeLatest";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateNotificationPreferencesDocument,
  type UpdateNotificationPreferencesMutationVariables,
} from "@/graphql/documents.generated";
import {
  mapNotificationChoices,
  type NotificationChoice,
  type NotificationPreferences,
} from "@/referenceData/notificationChoices";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { msg } from "@/translation/tr";
import { getOwnDevice } from "./ownDevice";

const SAVE = "UPDATE_NOTIFICATION_PREFERENCES";

const setIsSaving =
  (isSaving: boolean) =>
  ({ appUser }: State) => {
    appUser.isUpdatingNotificationPreferences = isSaving;
  };

/**
 * Picks the choices alone, so that an action's `type` and `status` or a response's `id` do not get
 * into the user's state. A choice that is null counts as false.
 */
const readPreferences = (from: Record<NotificationChoice, boolean | null>) =>
  mapNotificationChoices((name) => Boolean(from[name]));

export const updateNotificationPreferences = gqlSagaAction({
  actionRootName: SAVE,
  gqlQuery: UpdateNotificationPreferencesDocument,
  *constructApiPayload(
    // This type makes sure that the mutation saves every choice.
    preferences: Pick<UpdateNotificationPreferencesMutationVariables, NotificationChoice>,
  ): Saga<UpdateNotificationPreferencesMutationVariables> {
    // Fails if nobody is signed in, which ends in the ERROR reducer and the alert.
    return { ...(yield* getOwnDevice()), ...readPreferences(preferences) };
  },
  // Takes the choices from what the server has stored, not from what was sent.
  normalizeResponse: ({ data }): CompletedAction & NotificationPreferences => {
    const [saved] = data.updateDeviceUserInfoByUserIdAndDeviceId?.query?.deviceUserInfos?.nodes ?? [];
    // An absent or empty list means that nothing was saved. Throwing keeps the old choices in the
    // state and shows the alert, where a normal return would complete the save.
    if (!saved) throw { msg: "The server knows no such device of this user" };
    return { type: SAVE, status: "COMPLETED", ...readPreferences(saved) };
  },
  reducer: {
    STARTED: setIsSaving(true),
    COMPLETED: (state, saved) => {
      setIsSaving(false)(state);
      // The choices change only here, after the server's answer, so a failed save has nothing to
      // undo.
      Object.assign(state.appUser, readPreferences(saved));
    },
    ERROR: setIsSaving(false),
  },
  options: {
    errorAlert: msg("Error while saving. Please try again!"),
    // Each save holds all choices, so an earlier one that is still under way no longer matters.
    customSagaWatcher: takeLatest(),
  },
});
