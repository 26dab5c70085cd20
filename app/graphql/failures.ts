/** Reads the errors of failed GraphQL calls. A caller marks those that it has handled: they are not logged. */
import { CombinedGraphQLErrors, LinkError, ServerError } from "@apollo/client/errors";
import type { GraphQLFormattedError } from "graphql";
import { errorParser } from "@/api/errorParser";
import type { ServerErrorBody } from "@/api/handleUnauthorizedErr";
import { UserLeft } from "@/api/userLeft";

type GraphQLErrorRecord = GraphQLFormattedError & { __handled?: boolean };

/** An HTTP error answer whose body could be read. */
type ServerAnswerError = Error & { statusCode: number; result: object };

export const isServerError = (err: unknown): err is ServerAnswerError =>
  ServerError.is(err) && "result" in err && typeof err.result === "object" && err.result !== null;

/** Parses the body of an HTTP error answer into `result`, where the functions below look for it. */
export const withServerAnswer = (err: unknown) => {
  if (!ServerError.is(err)) return err;
  try {
    return Object.assign(err, { result: JSON.parse(err.bodyText) });
  } catch {
    return err;
  }
};

/** Whether the GraphQL call itself failed, and not the code around it. */
export const isClientFailure = (err: unknown) =>
  CombinedGraphQLErrors.is(err) || (err instanceof Error && LinkError.is(err));

export const isUnauthorized = (err: unknown): err is ServerAnswerError =>
  isServerError(err) && err.statusCode === 401;

/** Whether the call failed because its user was signed out: then there is nobody to show an alert to. */
export const isSessionOver = (err: unknown) => err instanceof UserLeft || isUnauthorized(err);

/** The same objects that the error link in `client.ts` gets, so that a mark on one is seen there. */
export const getGraphQLErrors = (err: unknown): readonly GraphQLErrorRecord[] => {
  if (CombinedGraphQLErrors.is(err)) return err.errors;
  if (isServerError(err) && "errors" in err.result && Array.isArray(err.result.errors))
    return err.result.errors;
  return [];
};

/** The server's message, whether it came as a GraphQL error or with an HTTP error status. */
export const getServerText = (err: unknown) =>
  getGraphQLErrors(err)[0]?.message ??
  (isServerError(err) ? (err.result as ServerErrorBody).err?.msg : undefined);

/** Whether it is unknown what the server has done: the connection was lost, or a gateway answered in its place. */
const hasNoAnswer = (err: unknown) =>
  isClientFailure(err) && !(err instanceof UserLeft) && getServerText(err) === undefined;

const passingFailures = ["UNKNOWN_ERR", "HALVO_SERVER_UNDER_MAINTENANCE", "TOO_MANY_REQUESTS"];

/** Whether trying again later may help: the server has not answered, or has a fault of its own. Refusals have a code. */
export const mayPass = (err: unknown) => {
  const text = getServerText(err);
  if (text === undefined || isSessionOver(err)) return hasNoAnswer(err);
  const { codes } = errorParser(text);
  return codes.count() === 0 || passingFailures.some((code) => codes.has(code));
};

export const markErrAsHandled = (graphQLError: GraphQLErrorRecord) => {
  graphQLError.__handled = true;
};

export const isErrHandled = (graphQLError: GraphQLErrorRecord) => graphQLError.__handled === true;
