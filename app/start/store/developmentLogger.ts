import type { Middleware } from "redux";
import { ignoredActionsPredicate, isUnexpectedError, titleFormatter } from "@/logging/dev/loggedActions";
import { getDifferences } from "@/logging/dev/stateDifferences";
import { redact } from "@/logging/redact";
import type { PlainAction } from "@/store/liveStore";

/** Prints every action and what it changed, folded up unless it is an unexpected error. */
export const developmentLogger: Middleware =
  ({ getState }) =>
  (next) =>
  (dispatched) => {
    const action = dispatched as PlainAction;
    if (!ignoredActionsPredicate(getState, action)) return next(action);

    const isUnexpected = isUnexpectedError(action);
    const [time, start, before] = [new Date().toLocaleTimeString(), performance.now(), getState()];
    const print = (exception?: unknown) => {
      const title = titleFormatter(action, time, performance.now() - start);
      console[isUnexpected ? "group" : "groupCollapsed"](title);
      console[isUnexpected ? "warn" : "info"](redact(action));
      if (exception) console.warn(redact(exception));
      for (const { kind, path, values } of getDifferences(before, getState()))
        console.info(kind, path, ...redact(values));
      console.groupEnd();
    };

    try {
      const result = next(action);
      print();
      return result;
    } catch (err) {
      print(err);
      throw err;
    }
  };
