import { isUnexpectedError, titleFormatter } from "@/logging/dev/loggedActions";
import { getDifferences } from "@/logging/dev/stateDifferences";
import { watchActions } from "@/logging/dev/watchActions";
import { redact } from "@/logging/redact";

/** Prints every action with its changes of the state, collapsed unless it is an unexpected error. */
export const developmentLogger = watchActions(({ action, at, took, before, after, exception }) => {
  const isUnexpected = isUnexpectedError(action);
  console[isUnexpected ? "group" : "groupCollapsed"](titleFormatter(action, at.toLocaleTimeString(), took));
  console[isUnexpected ? "warn" : "info"](redact(action));
  if (exception) console.warn(redact(exception.thrown));
  for (const { kind, path, values } of getDifferences(before, after))
    console.info(kind, path, ...redact(values));
  console.groupEnd();
});
