import type { NotificationPreferences } from "@/store/slices";

/** The user's own profile and settings. */
export type ProfileRequests = {
  "appUser/updateAboutMe": { aboutMe: string };
  "onboarding/updateAllowFriendBoost": { pEnabled: boolean };
  CREATE_USER_RATING: { experience: "GOOD" | "BAD"; source: string; text?: string };
  FETCH_LANGUAGES: null;
  UPDATE_LANGUAGE_PREFERENCES: { primaryLanguageId: number | null; secondaryLanguageId: number | null };
  UPDATE_NOTIFICATION_PREFERENCES: Partial<NotificationPreferences>;
};

export type ProfileChanges = {
  "game/setUserPrefersMuted": { userPrefersMuted: boolean };
  "settings/canOpenFacebook": { canOpen: boolean };
  "settings/canOpenInstagram": { canOpen: boolean };
  "settings/canOpenTikTok": { canOpen: boolean };
  "settings/openSettingsRoute": { settingsRoute: string };
  FIRST_QUICK_MATCH_MSG_DISPLAYED: null;
};
