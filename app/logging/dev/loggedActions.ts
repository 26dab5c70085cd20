/** Shared by the development logger and the action text log. */
import type { PlainAction } from "@/store/liveStore";

const frequentActions = new Set([
  "locks/pollServer",
  "LOG_ANYTHING",
  "room/pollFetchTeamLink",
  "status/hideMaintenance",
  "friends/pollFriendsComputedStatus",
]);
const quietStatuses = new Set<unknown>(["RUN", "STARTED", "COMPLETED", undefined]);

/** False for actions that repeat every few seconds, unless they have failed. */
export const ignoredActionsPredicate = (_getState: () => unknown, action: PlainAction): boolean =>
  !(frequentActions.has(action.type) && quietStatuses.has(action.status));

export const titleFormatter = (action: PlainAction, time: string, took?: number): string => {
  const duration = took ? `(in ${took.toFixed(2)} ms)` : "";
  return `${action.type} -- ${action.status ?? ""} ${duration} @ ${time}`;
};

/** Whether the action is an "ERROR" that is not marked as expected. */
export const isUnexpectedError = ({ status, err }: PlainAction): boolean =>
  status === "ERROR" &&
  !(typeof err === "object" && err !== null && "wendleExpected" in err && err.wendleExpected);
