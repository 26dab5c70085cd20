/*
 * Types the actions for profile and settings. Callbacks travel inside an action as holders, so the
 * handler calls what `current` holds at that moment, not what it held at dispatch.
 */
import type { UserRatingExperience, UserRatingSource } from "@/referenceData/enums.generated";
import type { NotificationPreferences } from "@/referenceData/notificationChoices";

/** The function does nothing after the screen that passed it has closed. */
type CallbackHolder = { readonly current: () => void };

/** The user's own profile and settings. */
export type ProfileRequests = {
  "appUser/updateAboutMe": { aboutMe: string; onSuccess?: CallbackHolder };
  "onboarding/updateAllowFriendBoost": { pEnabled: boolean };
  CREATE_USER_RATING: {
    experience: UserRatingExperience;
    source: UserRatingSource;
    comment?: string;
    onSuccess?: CallbackHolder;
    onError?: CallbackHolder;
  };
  FETCH_LANGUAGES: null;
  /**
   * Both ids are required; null says that there is no second language.
   */
  UPDATE_LANGUAGE_PREFERENCES: { primaryLanguageId: number; secondaryLanguageId: number | null };
  /**
   * Needs a boolean for every key of `notificationChoices`, so one switch cannot be sent alone.
   */
  UPDATE_NOTIFICATION_PREFERENCES: NotificationPreferences;
};

export type ProfileChanges = {
  "game/setUserPrefersMuted": { userPrefersMuted: boolean };
  "settings/canOpenFacebook": { canOpen: boolean };
  "settings/canOpenInstagram": { canOpen: boolean };
  "settings/canOpenTikTok": { canOpen: boolean };
  "settings/openSettingsRoute": { settingsRoute: string };
  FIRST_QUICK_MATCH_MSG_DISPLAYED: null;
};
