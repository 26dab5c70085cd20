import type { AlertMode } from "@/alerts/alertsAtom";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { errorParser } from "@/api/errorParser";
import { UserLeft } from "@/api/userLeft";
import { getGraphQLErrors, isClientFailure, isSessionOver, markErrAsHandled } from "./failures";

type Reaction = {
  /** The text of an error. What is none comes with its mode. */
  alert?: string | [body: string, mode: AlertMode];
  handler?: () => unknown;
};

/** By server error code; `default` takes what has no entry, a lost connection included. */
export type ErrorTable = { default?: Reaction; [code: string]: Reaction | undefined };

/**
 * The failure branch of a GraphQL call: shows what the user should know. A failure that the table covers is not
 * reported as unexpected; what no GraphQL call has caused is thrown again.
 */
export const errHandler = (err: unknown, table: ErrorTable = {}) => {
  if (err instanceof UserLeft) return;
  if (!isClientFailure(err)) throw err;

  const react = ({ alert, handler }: Reaction) => {
    // Whose session has ended looks at the sign-in by now.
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
