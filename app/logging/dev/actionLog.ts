import type { Middleware } from "redux";
import type { PlainAction } from "@/store/liveStore";
import { ignoredActionsPredicate, isUnexpectedError, titleFormatter } from "./loggedActions";
import { getIsLoggerEnabled } from "./loggerSwitch";
import { getDifferences } from "./stateDifferences";
import { createTextLog } from "./textLog";

export const actionTextLogger = createTextLog({ namesLevels: true });
export const getActionLog = () => actionTextLogger.getText();

type Passage = {
  action: PlainAction;
  at: Date;
  took: number;
  before: unknown;
  after: unknown;
  /** What a reducer threw, if any did. */
  exception?: { thrown: unknown };
};

const writeAction = ({ action, at, took, before, after, exception }: Passage) => {
  const log = actionTextLogger;
  log.group(titleFormatter(action, at.toISOString(), took));
  if (exception) log.warn(JSON.stringify({ msg: String(exception.thrown) }));
  log[isUnexpectedError(action) ? "warn" : "info"]("action", action);
  if (exception) log.warn("exception", exception.thrown);

  const differences = getDifferences(before, after);
  log.group("differences");
  for (const { kind, path, values } of differences) log.log(`${kind} ${path}`, ...values);
  if (differences.length === 0) log.log("nothing changed");
  log.groupEnd();
  log.groupEnd();
};

export const createActionTextLoggerMiddleware =
  (): Middleware =>
  ({ getState }) =>
  (next) =>
  (dispatched) => {
    const action = dispatched as PlainAction;
    if (!getIsLoggerEnabled() || !ignoredActionsPredicate(getState, action)) return next(action);

    const [at, start, before] = [new Date(), performance.now(), getState()];
    const write = (exception?: Passage["exception"]) =>
      writeAction({ action, at, took: performance.now() - start, before, after: getState(), exception });
    let result: unknown;
    try {
      result = next(action);
    } catch (thrown) {
      write({ thrown });
      throw thrown;
    }
    write();
    return result;
  };
