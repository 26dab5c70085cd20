/** What a failed GraphQL call carries, and the mark by which a caller says that it has dealt with it. */
import { CombinedGraphQLErrors, LinkError, ServerError } from "@apollo/client/errors";
import type { GraphQLFormattedError } from "graphql";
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

/** The user was signed out, or displaced, before the answer came: nobody is left who could be told of the failure. */
export const isSessionOver = (err: unknown) =>
  err instanceof UserLeft || (isServerError(err) && err.statusCode === 401);

/** The very records that the error link holds, so that a mark on one is seen there. */
export const getGraphQLErrors = (err: unknown): readonly GraphQLErrorRecord[] => {
  if (CombinedGraphQLErrors.is(err)) return err.errors;
  if (isServerError(err) && "errors" in err.result && Array.isArray(err.result.errors))
    return err.result.errors;
  return [];
};

/** The connection is lost: the server has said nothing, neither yes nor no. */
export const hasNoAnswer = (err: unknown) =>
  isClientFailure(err) &&
  !(err instanceof UserLeft) &&
  !isServerError(err) &&
  getGraphQLErrors(err).length === 0;

export const markErrAsHandled = (graphQLError: GraphQLErrorRecord) => {
  graphQLError.__handled = true;
};

export const isErrHandled = (graphQLError: GraphQLErrorRecord) => graphQLError.__handled === true;
