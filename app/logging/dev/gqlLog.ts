import { ApolloLink } from "@apollo/client";
import { print } from "graphql";
import { tap } from "rxjs";
import { getIsLoggerEnabled } from "./loggerSwitch";
import { createTextLog } from "./textLog";

const textLog = createTextLog();
export const gqlTextLogger = { log: textLog.log, group: textLog.group, groupEnd: textLog.groupEnd };
export const getGqlLog = () => textLog.getText();

type Operation = Pick<ApolloLink.Operation, "operationType" | "operationName">;

/** "query Friends (in 82 ms) @ 1712345678901"; a subscription has no duration. */
export const formatMessage = ({ operationType, operationName }: Operation, startedAt: number) =>
  [
    operationType,
    operationName,
    operationType !== "subscription" && `(in ${Date.now() - startedAt} ms)`,
    `@ ${startedAt}`,
  ]
    .filter(Boolean)
    .join(" ");

/** Writes every result of the main client into the text log while the switch is on. */
export const gqlTextLoggerLink = new ApolloLink((operation, forward) => {
  const startedAt = Date.now();
  return forward(operation).pipe(
    tap((result) => {
      if (!getIsLoggerEnabled()) return;
      const { operationName, variables, query } = operation;
      gqlTextLogger.group(formatMessage(operation, startedAt));
      gqlTextLogger.log("INIT", { operationName, variables, query: print(query) });
      gqlTextLogger.log("RESULT", result);
      gqlTextLogger.groupEnd();
    }),
  );
});
