/**
 * Log records are sent and forgotten. Whoever tells a person that one has arrived asks here, before the
 * record is dispatched.
 */
import type { LogAnythingAction } from "./logAnything";

const askers = new WeakMap<LogAnythingAction, (hasArrived: boolean) => void>();

export const waitForArrival = (action: LogAnythingAction) =>
  new Promise<boolean>((resolve) => askers.set(action, resolve));

export const reportArrival = (action: LogAnythingAction, hasArrived: boolean) =>
  askers.get(action)?.(hasArrived);

/** Sent by a person on purpose. */
export const isAwaited = (action: LogAnythingAction) => askers.has(action);
