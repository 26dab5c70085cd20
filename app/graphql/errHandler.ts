import type { AlertMode } from "@/alerts/alertsAtom";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { errorParser } from "@/api/errorParser";
import { UserLeft } from "@/api/userLeft";
import { getGraphQLErrors, isClientFailure, isSessionOver, markErrAsHandled } from "./failures";

type Reaction = {
  /** The text of an error alert, or a text with the mode of another kind of alert. */
  alert?: string | [body: string, mode: AlertMode];
  handler?: () => unknown;
};

/** Reactions by the server's error code. `default` is for all other failures, also for a lost connection. */
export type ErrorTable = { default?: Reaction; [code: string]: Reaction | undefined };

/**
 * For the `catch` of a GraphQL call: runs the table's reactions to the server's error codes. A failure that the table
 * covers is not logged as unexpected. Any other kind of error is thrown again.
 */
export const errHandler = (err: unknown, table: ErrorTable = {}) => {
  if (err instanceof UserLeft) return;
  if (!isClientFailure(err)) throw err;

  const react = ({ alert, handler }: Reaction) => {
    // After the end of a session the user sees the sign-in screen, where the alert would make no sense.
    if (alert && !isSessionOver(err)) {
      if (typeof alert === "string") alertErr(alert);
      else createAlert({ body: alert[0], mode: alert[1] });
    }
    handler?.();
  };

  const [graphQLError] = getGraphQLErrors(err);
  const codes = errorParser(graphQLError?.message).codes.toArray();
  const reactions = codes.flatMap((code) => (Object.hasOwn(table, code) && table[code]) || []);
  reactions.forEach(react);

  const isCovered = codes.length > 0 && reactions.length === codes.length;
  if (!isCovered && table.default) react(table.default);
  if (graphQLError && (isCovered || table.default)) markErrAsHandled(graphQLError);
};
