/** What the server names and the app has an answer for. Where a text names several, the first of this list counts. */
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

/** Why a request of the sign-in failed; null for all that needs no answer of its own. */
export type FailureReason =
  | (typeof serverReasons)[number]
  /** The request did not reach the server. */
  | "NO_CONNECTION"
  /** The server gave no answer to the request, or only said that it is under maintenance. */
  | "NO_ANSWER"
  /** The device has no token yet, or got none. */
  | "NO_DEVICE_TOKEN"
  | null;

export const findServerReason = (serverText: string): FailureReason => {
  if (serverText.includes("[HALVO_SERVER_UNDER_MAINTENANCE]")) return "NO_ANSWER";
  return serverReasons.find((reason) => serverText.includes(`[${reason}]`)) ?? null;
};

/** Nobody has looked at the request, so nobody has refused it. */
export const isUnanswered = (reason: unknown) => reason === "NO_ANSWER" || reason === "NO_CONNECTION";
