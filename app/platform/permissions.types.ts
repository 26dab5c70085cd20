export type Permission = "notifications" | "microphone";

/** "denied": not granted, but the phone can still ask. "blocked": refused for good. */
export type PermissionAnswer = "granted" | "blocked" | "denied" | "limited" | "unavailable";
