/** The two GraphQL clients: one for the screens, one for the background workers, over one cache. */
import { ApolloClient, ApolloLink } from "@apollo/client";
import { ErrorLink } from "@apollo/client/link/error";
import { BaseHttpLink } from "@apollo/client/link/http";
import { catchError, Observable, raceWith, timeout } from "rxjs";
import { getHost, httpAddress, wendleVersion } from "@/config/stage";
import { handleUnauthorizedErr } from "@/api/handleUnauthorizedErr";
import { getUserToken, UserLeft, whenUserLeaves } from "@/api/userLeft";
import { gqlTextLoggerLink } from "@/logging/dev/gqlLog";
import { logAnything } from "@/logging/logAnything";
import { getPreferredDeviceLanguage } from "@/translation/languageChoice";
import { cache } from "./cache/cache";
import { deleteSnapshot } from "./cache/persistence";
import { forgetMappedData } from "./createQueryHook";
import { getGraphQLErrors, isErrHandled, isUnauthorized, withServerAnswer } from "./failures";
import { freshAnswersLink } from "./freshAnswers";
import { setLiveClients } from "./liveClient";

const TIME_LIMIT_MS = 30_000;

export const authLink = new ApolloLink((operation, forward) => {
  operation.setContext(({ headers }) => ({
    headers: {
      ...headers,
      "X-Client-Version": wendleVersion,
      // Some texts are the server's, and the phone may speak another language than at the last start.
      "Accept-Language": getPreferredDeviceLanguage() ?? "en",
      Authorization: `Bearer ${getUserToken() ?? ""}`,
    },
  }));
  return forward(operation);
});

export const handleErr = ({
  error,
  operation,
}: Pick<ErrorLink.ErrorHandlerOptions, "error"> & {
  operation: Pick<ApolloLink.Operation, "operationName" | "variables">;
}) => {
  if (isUnauthorized(error)) {
    handleUnauthorizedErr(error);
    return;
  }
  // The caller hears of the failure first, and may mark it as handled.
  setTimeout(() => {
    const [err] = getGraphQLErrors(error);
    if (!err || isErrHandled(err)) return;
    const { operationName, variables } = operation;
    logAnything("UNEXPECTED_EVENT", {
      action: "GQL",
      msg: err.message,
      err,
      info: { operation: operationName, variables },
    });
  }, 0);
};

export const errLink = new ErrorLink(handleErr);

/** Ends a request with the user for whom it was made, so that the next one's is never taken for the same. */
const untilUserLeaves = new Observable<never>((request) =>
  whenUserLeaves(() => request.error(new UserLeft())),
);

export const httpLink = ApolloLink.from([
  freshAnswersLink,
  new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      timeout({ first: TIME_LIMIT_MS }),
      catchError((err) => {
        throw withServerAnswer(err);
      }),
      raceWith(untilUserLeaves),
    ),
  ),
  new BaseHttpLink({ uri: httpAddress(getHost("api"), "/graphql") }),
]);

const devtools = { enabled: false };

export const client = new ApolloClient({
  link: ApolloLink.from([gqlTextLoggerLink, errLink, authLink, httpLink]),
  cache,
  devtools,
});

export const gqlSagaClient = new ApolloClient({
  link: ApolloLink.from([authLink, httpLink]),
  cache,
  queryDeduplication: false,
  devtools,
});

// Signing out empties the cache: nothing of it may come back at the next start, or from memory.
client.onClearStore(async () => {
  forgetMappedData();
  await deleteSnapshot();
});

setLiveClients({ client, gqlSagaClient });
