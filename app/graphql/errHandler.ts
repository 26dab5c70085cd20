import type { AlertMode } from "@/alerts/alertsAtom";
import { createAlert } from "@/alerts/createAlert";
import { errorParser } from "@/api/errorParser";
import { UserLeft } from "@/api/userLeft";
import { getGraphQLErrors, isClientFailure, markErrAsHandled } from "./failures";

type Reaction = { alert?: [body: string, mode: AlertMode]; handler?: () => unknown };

/** By server error code; `default` takes what has no entry, a lost connection included. */
export type ErrorTable = { default?: Reaction; [code: string]: Reaction | undefined };

const react = ({ alert, handler }: Reaction) => {
  if (alert) createAlert({ body: alert[0], mode: alert[1] });
  handler?.();
};

/**
 * The failure branch of a GraphQL call: shows what the user should know. A failure that the table covers is not
 * reported as unexpected; what no GraphQL call has caused is thrown again.
 */
export const errHandler = (err: unknown, table: ErrorTable = {}) => {
  if (err instanceof UserLeft) return;
  if (!isClientFailure(err)) throw err;

  const [graphQLError] = getGraphQLErrors(err);
  const codes = errorParser(graphQLError?.message).codes.toArray();
  const reactions = codes.flatMap((code) => (Object.hasOwn(table, code) && table[code]) || []);
  reactions.forEach(react);

  const isCovered = codes.length > 0 && reactions.length === codes.length;
  if (!isCovered && table.default) react(table.default);
  if (graphQLError && (isCovered || table.default)) markErrAsHandled(graphQLError);
};
