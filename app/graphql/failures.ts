/** What a failed GraphQL call carries, and the mark by which a caller says that it has dealt with it. */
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

/** Reads the body of an HTTP error answer once, for everybody who gets the error. */
export const withServerAnswer = (err: unknown) => {
  if (!ServerError.is(err)) return err;
  try {
    return Object.assign(err, { result: JSON.parse(err.bodyText) });
  } catch {
    return err;
  }
};

/** Did a call of a GraphQL client fail, and not the code around it? */
export const isClientFailure = (err: unknown) =>
  CombinedGraphQLErrors.is(err) || (err instanceof Error && LinkError.is(err));

export const isUnauthorized = (err: unknown): err is ServerAnswerError =>
  isServerError(err) && err.statusCode === 401;

/** The user was signed out, or displaced, before the answer came: nobody is left who could be told of the failure. */
export const isSessionOver = (err: unknown) => err instanceof UserLeft || isUnauthorized(err);

/** The very records that the error link holds, so that a mark on one is seen there. */
export const getGraphQLErrors = (err: unknown): readonly GraphQLErrorRecord[] => {
  if (CombinedGraphQLErrors.is(err)) return err.errors;
  if (isServerError(err) && "errors" in err.result && Array.isArray(err.result.errors))
    return err.result.errors;
  return [];
};

/** The server's own words, whether they come as a GraphQL error or with an HTTP status. */
export const getServerText = (err: unknown) =>
  getGraphQLErrors(err)[0]?.message ??
  (isServerError(err) ? (err.result as ServerErrorBody).err?.msg : undefined);

/** The server has said neither yes nor no: the connection is lost, or a gateway on the way has answered. */
export const hasNoAnswer = (err: unknown) =>
  isClientFailure(err) && !(err instanceof UserLeft) && getServerText(err) === undefined;

const passingTroubles = ["UNKNOWN_ERR", "HALVO_SERVER_UNDER_MAINTENANCE"];

/** Nobody has said no, so that asking again later may help: the server has not answered, or has stumbled itself. */
export const mayPass = (err: unknown) =>
  hasNoAnswer(err) || passingTroubles.some((code) => errorParser(getServerText(err)).codes.has(code));

export const markErrAsHandled = (graphQLError: GraphQLErrorRecord) => {
  graphQLError.__handled = true;
};

export const isErrHandled = (graphQLError: GraphQLErrorRecord) => graphQLError.__handled === true;
