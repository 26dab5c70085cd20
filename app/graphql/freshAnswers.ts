import { ApolloLink } from "@apollo/client";
import { of, switchMap, type Observable } from "rxjs";

/** The root field of every change to somebody's own profile. */
const PROFILE_CHANGE = "updateUserProfileEditableByUserId";

let changes = 0;

const ask = (
  operation: ApolloLink.Operation,
  forward: ApolloLink.ForwardFunction,
): Observable<ApolloLink.Result> => {
  const changesBefore = changes;
  return forward(operation).pipe(
    switchMap((answer) => {
      if (answer.data && PROFILE_CHANGE in answer.data) changes++;
      else if (operation.operationType === "query" && changes !== changesBefore)
        return ask(operation, forward);
      return of(answer);
    }),
  );
};

/**
 * What was asked before a change of the profile was saved may be answered late, with the old one: it is asked again,
 * so that nobody sees their change taken back.
 */
export const freshAnswersLink = new ApolloLink(ask);
