import { isUnexpectedError, titleFormatter } from "./loggedActions";
import { getIsLoggerEnabled } from "./loggerSwitch";
import { getDifferences } from "./stateDifferences";
import { createTextLog } from "./textLog";
import { watchActions, type Passage } from "./watchActions";

export const actionTextLogger = createTextLog({ namesLevels: true });
export const getActionLog = () => actionTextLogger.getText();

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

export const createActionTextLoggerMiddleware = () => watchActions(writeAction, getIsLoggerEnabled);
