/** The server's error codes that the app handles. If a text contains several, the first one of this list counts. */
const serverReasons = [
  "LINKING_EMAIL_EMAIL_ALREADY_LINKED",
  "LINKING_EMAIL_EMAIL_ALREADY_USED",
  "VERIFY_ATTEMPTED_TOO_MANY_TIMES",
  "VERIFY_BANNED_DEVICE",
  "VERIFY_BANNED",
  "VERIFY_BLOCKED_EMAIL",
  "UNKNOWN_ERR",
  "DEVICE_TOKEN_INVALID",
] as const;

/** Why a request of the sign-in failed. Null for all other reasons, which need no special handling. */
export type FailureReason =
  | (typeof serverReasons)[number]
  /** The request did not reach the server. */
  | "NO_CONNECTION"
  /** The server gave no proper answer, or only said that it is under maintenance. */
  | "NO_ANSWER"
  /** The device has no device token. */
  | "NO_DEVICE_TOKEN"
  | null;

export const findServerReason = (serverText: string): FailureReason => {
  if (serverText.includes("[HALVO_SERVER_UNDER_MAINTENANCE]")) return "NO_ANSWER";
  return serverReasons.find((reason) => serverText.includes(`[${reason}]`)) ?? null;
};

/** Whether the server has not looked at the request at all, so that it has not refused it either. */
export const isUnanswered = (reason: unknown) => reason === "NO_ANSWER" || reason === "NO_CONNECTION";
