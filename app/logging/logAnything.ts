/** Log records from all parts of the app. Each is an action, which the log worker sends to the server. */
import { dispatchPlain } from "@/store/liveStore";

export const LOG_ANYTHING = "LOG_ANYTHING";

export type LogCategory = "INFO" | "UNEXPECTED_EVENT" | "UNKNOWN_EVENT";

export type LogPayload = {
  action: string;
  msg: string;
  err?: unknown;
  info?: unknown;
  roomId?: number | null;
  connectionId?: number | null;
};

export type LogAnythingAction = { type: typeof LOG_ANYTHING; category: LogCategory; logPayload: LogPayload };

/** The action itself, for workers that `put` it. */
export const logAnythingAction = (category: LogCategory, logPayload: LogPayload): LogAnythingAction => ({
  type: LOG_ANYTHING,
  category,
  logPayload,
});

export const logAnything = (category: LogCategory, logPayload: LogPayload) => {
  dispatchPlain(logAnythingAction(category, logPayload));
};
