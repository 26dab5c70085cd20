/**
 * Log records are normally sent without waiting for an answer. Code that has to tell the user whether a record has
 * arrived calls `waitForArrival` before it dispatches the record.
 */
import type { LogAnythingAction } from "./logAnything";

const askers = new WeakMap<LogAnythingAction, (hasArrived: boolean) => void>();

export const waitForArrival = (action: LogAnythingAction) =>
  new Promise<boolean>((resolve) => askers.set(action, resolve));

export const reportArrival = (action: LogAnythingAction, hasArrived: boolean) =>
  askers.get(action)?.(hasArrived);
