import { ApolloLink } from "@apollo/client";
import { of, switchMap, type Observable } from "rxjs";

/** Every mutation that changes the user's profile uses this field. */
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
 * Asks a query again if a change of the user's profile was saved while it was under way: its answer may still hold
 * the old profile, and the user would see their change undone.
 */
export const freshAnswersLink = new ApolloLink(ask);
