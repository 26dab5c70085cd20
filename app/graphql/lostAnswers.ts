/**
 * For mutations whose answer was lost, though the server may have carried them out. One that only sets a value is sent
 * again. All others are sent once; then `ifLost` finds out what the server has done.
 */
import { ApolloLink, type OperationVariables, type TypedDocumentNode } from "@apollo/client";
import { getMainDefinition } from "@apollo/client/utilities";
import type { FieldNode } from "graphql";
import {
  catchError,
  defer,
  map,
  raceWith,
  retry,
  Subject,
  takeUntil,
  throwError,
  throwIfEmpty,
  timeout,
  timer,
} from "rxjs";
import { getServerText, Replaced, withServerAnswer } from "./failures";
import { getClient } from "./liveClient";
import { operations } from "./operationNames.generated";

const MOST_REPEATS = 2;
const PAUSE = 1000;
/** How long a setter waits for an answer before it is sent again. */
const SETTER_PATIENCE = 10_000;
/** How long the app tries to find out what the server has done. */
const PATIENCE = 5000;

const { Mutation } = operations;

/** Mutations that only set a value, and cost nothing. */
const setters = new Set<string>([
  Mutation.ChangeCountry,
  Mutation.SaveAvatar,
  Mutation.updateAboutMe,
  Mutation.UpdateGroupInfo,
  Mutation.UpdateInterests,
  Mutation.updateLanguagePreferences,
]);

const afterPause = (err: unknown) =>
  getServerText(withServerAnswer(err)) === undefined ? timer(PAUSE) : throwError(() => err);

/** Ends the newest change of each value. */
const enders = new Map<string, Subject<never>>();

/** Sends a setter again, but ends it as soon as a newer one sets the same value: it could undo that one. */
export const repeatLink = new ApolloLink((operation, forward) => {
  const { operationName = "", variables } = operation;
  if (!setters.has(operationName)) return forward(operation);
  // A group's new icon does not replace its new name.
  const value = [operationName, variables.groupId, ...Object.keys(variables)].join();
  enders.get(value)?.error(new Replaced());
  const ender = new Subject<never>();
  enders.set(value, ender);
  return defer(() => forward(operation)).pipe(
    timeout({ first: SETTER_PATIENCE }),
    retry({ count: MOST_REPEATS, delay: afterPause }),
    raceWith(ender),
  );
});

type Found = boolean | object | null | undefined;
type FindAnswer = () => Promise<Found>;

/**
 * For a mutation's `context`: a query whose answer shows whether the server has carried it out. `find` returns true if
 * so, or what the lost answer contained if the caller needs it.
 */
export const ifLost = <Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  find: (data: Data) => Found,
): { findAnswer: FindAnswer } => ({
  findAnswer: async () => {
    const client = getClient();
    const query = { query: document as TypedDocumentNode<Data>, variables };
    // Asks the server itself: the cache may show the change already, and an answer under way may be older.
    const context = { queryDeduplication: false };
    const { data } = await client.query({ ...query, fetchPolicy: "no-cache", context });
    const found = data && find(data);
    if (found) client.writeQuery({ ...query, data });
    return found;
  },
});

/** If nothing is found, the mutation fails, and is no longer under way. */
export const findAnswerLink = new ApolloLink((operation, forward) => {
  const findAnswer: FindAnswer | undefined = operation.getContext().findAnswer;
  if (!findAnswer) return forward(operation);
  return forward(operation).pipe(
    catchError((err) => {
      if (getServerText(err) !== undefined) throw err;
      return defer(findAnswer).pipe(
        map((found) => {
          // The server may still be at work on it.
          if (!found) throw err;
          const [field] = getMainDefinition(operation.query).selectionSet.selections as [FieldNode];
          return { data: { [field.name.value]: found === true ? null : found } };
        }),
        retry({ delay: afterPause }),
        takeUntil(timer(PATIENCE)),
        throwIfEmpty(() => err),
      );
    }),
  );
});
