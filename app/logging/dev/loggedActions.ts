/** What the development logger and the action text log have in common. */
import type { PlainAction } from "@/store/liveStore";

const frequentActions = new Set([
  "locks/pollServer",
  "LOG_ANYTHING",
  "room/pollFetchTeamLink",
  "status/hideMaintenance",
  "friends/pollFriendsComputedStatus",
]);
const quietStatuses = new Set<unknown>(["RUN", "STARTED", "COMPLETED", undefined]);

/** False for what repeats every few seconds and went well. */
export const ignoredActionsPredicate = (_getState: () => unknown, action: PlainAction): boolean =>
  !(frequentActions.has(action.type) && quietStatuses.has(action.status));

export const titleFormatter = (action: PlainAction, time: string, took?: number): string => {
  const duration = took ? `(in ${took.toFixed(2)} ms)` : "";
  return `${action.type} -- ${action.status ?? ""} ${duration} @ ${time}`;
};

/** An "ERROR" that nobody counted on. */
export const isUnexpectedError = ({ status, err }: PlainAction): boolean =>
  status === "ERROR" &&
  !(typeof err === "object" && err !== null && "wendleExpected" in err && err.wendleExpected);
